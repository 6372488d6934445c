/**
 * The length of a CSS expression in px, measured on `element`. The element keeps the expression as its bottom
 * margin, so it must be one that is there for measuring.
 */
export function getCssWidth({ element, widthCalc }: { element: HTMLElement; widthCalc: string }): number {
  element.style.marginBottom = widthCalc;
  element.setAttribute('ie-style', `margin-bottom: ${widthCalc}`);
  return Number(getComputedStyle(element).marginBottom.replace(/px$/, ''));
}
