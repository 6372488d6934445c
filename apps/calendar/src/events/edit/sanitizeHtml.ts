import createDOMPurify from 'dompurify';
import { isTouch } from '../../utils/source';

// An instance of its own: what is added to it holds for nobody else.
const purifier = createDOMPurify(window);

/** Whatever can lead away from the page opens in a window of its own. */
function openElsewhere(element: Element): void {
  if (!('target' in element)) return;
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener noreferrer');
}

// In a web view there are no other windows.
if (!isTouch()) purifier.addHook('afterSanitizeAttributes', openElsewhere);

const FORM_ELEMENTS =
  'button datalist fieldset form input label legend meter optgroup option output progress select textarea';

/** The markup without anything that could run, ask for a password or lay itself over the page. */
export const sanitizeHtml = (markup: string): string =>
  purifier.sanitize(markup, {
    // Drawings and formulas can be moved out of their place by attributes of their own.
    USE_PROFILES: { html: true },
    FORBID_TAGS: ['style', 'dialog', ...FORM_ELEMENTS.split(' ')],
    // The page's own classes would place an element as well as a style does.
    FORBID_ATTR: ['style', 'class'],
  });
