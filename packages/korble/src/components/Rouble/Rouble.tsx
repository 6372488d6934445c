import { type BaseProps, baseProps } from '../assets/baseProps';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Rouble.styles';

export interface RoubleProps extends BaseProps {
  classes?: ClassOverrides;
}

/** The rouble sign, in an embedded font that is sure to contain it. */
export default function Rouble(props: RoubleProps) {
  const classes = useStyles(props);
  return (
    <span {...baseProps(props)} className={classes.rouble}>
      ₽
    </span>
  );
}
