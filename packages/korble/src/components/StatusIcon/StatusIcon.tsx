/*
 * Draws a circle with a contrast icon inside. The mode chooses both the icon and the background
 * class, so without a mode only an empty circle remains, with neither of them.
 */
import close from '@tessaly/icons/src/quillon/actions/close';
import done from '@tessaly/icons/src/quillon/status/done';
import clsx from 'clsx';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { ContrastIcon } from '../Icon/ContrastIcon';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './StatusIcon.styles';

/**
 * The type of `mode` comes from these keys, so a new entry widens the prop and needs a style of
 * the same name.
 */
const ICONS = { ok: done, error: close } as const;

export interface StatusIconProps extends BaseProps {
  mode?: keyof typeof ICONS;
  classes?: ClassOverrides;
}

/** A large round mark: a white tick on green or a white cross on red. */
export default function StatusIcon(props: StatusIconProps) {
  const { mode } = props;
  const classes = useStyles(props);
  return (
    <div {...baseProps(props)} className={clsx(classes.container, mode && classes[mode])}>
      {mode && ICONS[mode] && <ContrastIcon icon={ICONS[mode]} sizeX={8} testId={mode} />}
    </div>
  );
}
