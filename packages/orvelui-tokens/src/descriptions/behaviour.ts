import type { Density } from '../types';

export const animations = {
  animationDurationL: '0.4s',
  animationDurationM: '0.2s',
  animationDurationS: '0.1s',
  animationEasingDefault: 'cubic-bezier(0.3, 0.3, 0.5, 1)',
};

export const breakpoints = {
  touch: { breakpoint: 0, adaptiveValue: 'regular' as Density },
  desktopS: { breakpoint: 768, adaptiveValue: 'compact' as Density },
};

export const tonesAndBorders = {
  toneValueOverlay: 0.48,
  toneValueViewer: 0.88,
  toneValueToolbar: 0.24,
  toneValueHover: 0.04,
  toneValueActive: 0.08,
  toneValueFocus: 0.08,
  typeBorderButton: 'solid',
  typeBorderPosition: 'inset',
};
