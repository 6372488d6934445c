import { useMemo } from 'react';
import { fillIcon } from '../helpers/fillIcon';
import { useTheme } from '../theming/contexts';
import Icon, { type IconProps } from './Icon';

/** An icon in the contrast colour, for coloured backgrounds. */
export function ContrastIcon({ icon, ...props }: IconProps) {
  const fill = useTheme().colorIconContrast.normal.value;
  const painted = useMemo(() => fillIcon(icon, { fill }), [icon, fill]);
  return <Icon {...props} icon={painted} />;
}
