/**
 * Converts a CSS length to px by measuring it on `element`. The length stays set as the element's bottom margin, so
 * the element must be used only for measuring.
 */
export function getCssWidth({ element, widthCalc }: { element: HTMLElement; widthCalc: string }): number {
  element.style.marginBottom = widthCalc;
  element.setAttribute('ie-style', `margin-bottom: ${widthCalc}`);
  return Number(getComputedStyle(element).marginBottom.replace(/px$/, ''));
}
