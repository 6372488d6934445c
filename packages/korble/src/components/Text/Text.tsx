import clsx from 'clsx';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { getTextChildren, type TextChildren } from '../assets/getTextChildren';
import { modsClassName } from '../assets/modsClassName';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { useResponsive } from '../theming/contexts';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Text.styles';
import { TextContext } from './TextContext';

const TAG_BY_MODE = {
  h0: 'span',
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h5: 'h5',
  h6: 'h6',
  base: 'p',
  control: 'span',
  label: 'label',
  small: 'small',
  extra_small: 'small',
} as const;

/** A constant, so that a render of a `Text` doesn't re-render the consumers of its context. */
const INSIDE_TEXT = { insideText: true };

export type TextMode = keyof typeof TAG_BY_MODE;

const FLAGS = [
  'success',
  'primary',
  'secondary',
  'error',
  'notify',
  'contrast',
  'block',
  'inline',
  'bold',
  'nowrap',
  'crossed',
  'notSelectable',
] as const;

export interface TextProps extends BaseProps, TextChildren, Partial<Record<(typeof FLAGS)[number], boolean>> {
  /** Chooses the element and its font. */
  mode?: TextMode;
  /** The id of the labelled control. Used only in mode "label". */
  labelFor?: string;
  classes?: ClassOverrides;
}

/** A text in one of the kit's fonts. */
export default function Text(props: TextProps) {
  const mode = props.mode || 'base';
  const responsive = useResponsive();
  const classes = useStyles(props);

  const Tag = TAG_BY_MODE[mode] ?? 'p';
  const className = clsx(
    classes.base,
    mode !== 'base' && classes[mode],
    modsClassName(classes, props, ...FLAGS),
    createViewportClasses({ classes, responsive }),
  );
  return (
    <TextContext value={INSIDE_TEXT}>
      <Tag {...baseProps(props)} {...(Tag === 'label' && { htmlFor: props.labelFor })} className={className}>
        {getTextChildren(props)}
      </Tag>
    </TextContext>
  );
}
