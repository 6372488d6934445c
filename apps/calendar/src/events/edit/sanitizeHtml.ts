import createDOMPurify from 'dompurify';
import { isTouch } from '../../utils/source';

// A separate instance, so that the hook below doesn't affect other code.
const purifier = createDOMPurify(window);

/** Makes elements that can navigate away from the page open a new window instead. */
function openInNewWindow(element: Element): void {
  if (!('target' in element)) return;
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener noreferrer');
}

// Web views can't open new windows.
if (!isTouch()) purifier.addHook('afterSanitizeAttributes', openInNewWindow);

const FORM_ELEMENTS =
  'button datalist fieldset form input label legend meter optgroup option output progress select textarea';

/** Removes everything from the HTML that could run code, ask for a password or cover the page. */
export const sanitizeHtml = (markup: string): string =>
  purifier.sanitize(markup, {
    // Excludes SVG and MathML, which have attributes that can move their content anywhere.
    USE_PROFILES: { html: true },
    FORBID_TAGS: ['style', 'dialog', ...FORM_ELEMENTS.split(' ')],
    // The page's own classes can position an element just like a style.
    FORBID_ATTR: ['style', 'class'],
  });
