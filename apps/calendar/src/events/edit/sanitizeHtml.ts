import createDOMPurify from 'dompurify';
import { isTouch } from '../../utils/source';

// An instance of its own: what is added to it holds for nobody else.
const purifier = createDOMPurify(window);

/** Whatever can lead away from the page opens in a window of its own. */
function openElsewhere(element: Element): void {
  if ('target' in element) {
    element.setAttribute('target', '_blank');
    element.setAttribute('rel', 'noopener noreferrer');
  } else if (element.hasAttribute('href') || element.hasAttribute('xlink:href')) {
    element.setAttribute('xlink:show', 'new');
  }
}

// In a web view there are no other windows.
if (!isTouch()) purifier.addHook('afterSanitizeAttributes', openElsewhere);

/** The markup without anything that could run. */
export const sanitizeHtml = (markup: string): string => purifier.sanitize(markup);
