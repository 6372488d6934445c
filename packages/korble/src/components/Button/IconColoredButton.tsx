import { type ButtonHTMLAttributes, useRef } from 'react';
import { useActive } from '../hooks/useActive';
import { useHover } from '../hooks/useHover';
import type { IconTree } from '../Icon/iconTree';
import { useTheme } from '../theming/contexts';
import { useStateFunctions } from '../theming/useStateFunctions';
import { getSvgColor } from '../utils/getSvgColor';

interface IconColoredButtonProps extends ButtonHTMLAttributes<HTMLButtonElement> {
  icon: IconTree;
  variant: string;
  isInitiallyHovered?: boolean;
  isInitiallyActive?: boolean;
}

/**
 * A button whose icon has a `viewportFill`. A regular button uses it as the background colour, other variants as the
 * text colour. This is a separate component so that only these buttons track the pointer.
 */
export function IconColoredButton(props: IconColoredButtonProps) {
  const { icon, variant, isInitiallyHovered = false, isInitiallyActive = false, style, ...attrs } = props;
  const ref = useRef<HTMLButtonElement>(null);
  const { stateHover, stateActive } = useStateFunctions({ ref, theme: useTheme() });
  const [isHovered] = useHover({ ref, defaultValue: isInitiallyHovered });
  const [isActive] = useActive({ ref, defaultValue: isInitiallyActive });

  const getStateColor = isActive ? stateActive : isHovered ? stateHover : undefined;
  const colors =
    variant === 'regular'
      ? { backgroundColor: getSvgColor(icon, getStateColor) }
      : { color: getSvgColor(icon) };
  return <button {...attrs} ref={ref} style={{ ...style, ...colors }} />;
}
