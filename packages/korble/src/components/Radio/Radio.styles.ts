/*
 * Hides the native input without removing it and draws the radio with two circles that follow it
 * in the markup. The circles react to the input's state through sibling selectors, so the input
 * must stay before them. They let the pointer through, which leaves clicks to the input and the
 * label.
 */
import { border } from '../theme/mixins';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/** The mark depends on the native input's state, because no event fires when the browser clears a radio. */
export const styles = (theme: ResolvedTheme) => {
  // The box and the invisible input share this size, so the input covers the whole drawn circle.
  const size = theme.x4.value;
  const accent = theme.colorStrokeAccent.normal.value;
  /** The border adds to the size, which makes both circles as large as the radio button. */
  const circle = {
    position: 'absolute',
    top: 0,
    left: 0,
    boxSizing: 'content-box',
    borderRadius: '50%',
    pointerEvents: 'none',
  } as const;
  // The inner circle consists mostly of its 6px border: colouring that border turns it into a
  // thick ring with an `x1` wide centre, which is the chosen mark. In `focus`, the repeated class
  // adds weight, so its border colour also beats the one set by `disabled`.
  return {
    label: { position: 'relative', display: 'flex', cursor: 'pointer', userSelect: 'none' },
    radio: {
      position: 'relative',
      top: 2,
      display: 'inline-block',
      width: size,
      minWidth: size,
      height: size,
      marginLeft: theme.x05.value,
      marginRight: theme.x2.value,
    },
    input: {
      '&:checked ~ $background': { borderColor: accent },
      '&:checked ~ $border': { borderColor: accent, background: 'inherit' },
      '&:focus-visible ~ $border': { outline: `2px solid ${accent}`, outlineOffset: 1 },
      position: 'absolute',
      top: 0,
      left: 0,
      width: size,
      height: size,
      margin: 0,
      opacity: 0,
      cursor: 'inherit',
    },
    background: {
      ...circle,
      width: theme.x1.value,
      height: theme.x1.value,
      border: '6px solid transparent',
    },
    border: {
      ...circle,
      width: 14,
      height: 14,
      ...border(theme),
      borderColor: theme.colorIconSecondary.normal.value,
    },
    text: { display: 'inline-block' },
    disabled: {
      opacity: theme.opacityDisable.value,
      cursor: 'default',
      '& $border': { borderColor: theme.colorTextSecondary.normal.value },
      '& $background': { background: theme.colorIconSecondary.normal.value },
    },
    focus: { '&$focus $border': { borderColor: theme.colorIconSecondary.hover.value } },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Radio');
