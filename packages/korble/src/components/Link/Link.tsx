/*
 * Renders an anchor whose look is a sum of classes: the base, then those for the surrounding text,
 * the props and the forced states. The context tells whether a `Text` surrounds the link, and the
 * style sheet settles conflicts between the classes.
 */
import clsx from 'clsx';
import { type AnchorHTMLAttributes, use } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { getTextChildren, type TextChildren } from '../assets/getTextChildren';
import { modsClassName } from '../assets/modsClassName';
import { TextContext } from '../Text/TextContext';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Link.styles';

/**
 * The anchor attributes a caller may set. `Link` passes them on one by one, so a new one must also
 * be added to its body.
 */
type AnchorProps = Pick<
  AnchorHTMLAttributes<HTMLAnchorElement>,
  'href' | 'target' | 'rel' | 'download' | 'type' | 'referrerPolicy'
>;

export interface LinkProps extends BaseProps, TextChildren, AnchorProps {
  /**
   * If `inherit` is set too, that one decides the colour, as its rule comes later in the sheet.
   */
  secondary?: boolean;
  /** Takes the colour of the text around it. */
  inherit?: boolean;
  small?: boolean;
  dangerouslyApplyHoverStyle?: boolean;
  dangerouslyApplyVisitedStyle?: boolean;
  classes?: ClassOverrides;
}

/** A link in a text or on its own. Inside a `Text` it takes the size of the text around it. */
export default function Link(props: LinkProps) {
  const { href, target, rel, download, type, referrerPolicy } = props;
  const { insideText } = use(TextContext);
  const classes = useStyles(props);
  // The forced states are added by hand because their props and classes have different names.
  const className = clsx(
    classes.base,
    insideText && classes.nested,
    modsClassName(classes, props, 'secondary', 'inherit', 'small'),
    props.dangerouslyApplyVisitedStyle && classes.visited,
    props.dangerouslyApplyHoverStyle && classes.hover,
  );
  return (
    <a
      {...baseProps(props)}
      className={className}
      href={href}
      target={target}
      rel={rel}
      download={download}
      type={type}
      referrerPolicy={referrerPolicy}
    >
      {getTextChildren(props)}
    </a>
  );
}
