/*
 * Wraps a round button in a link to the address that `toCallAddress` finds in the call's text. The
 * link is the only Tab stop, because the button inside has a `tabIndex` of -1.
 */
import camera from '@tessaly/icons/categories/outline/small/camera';
import clsx from 'clsx';
import { testIdProp } from '../../utils/testIds';
import styles from './CallButton.module.css';
import { RoundButton, type RoundButtonProps } from './RoundButton';
import { toCallAddress } from './toCallAddress';

/**
 * `className` and `testId` go to the link, the remaining props to the button.
 */
type CallButtonProps = RoundButtonProps & { call: string; openInNewTab?: boolean };

/** A link to a call. Renders nothing if the call's text isn't a web address. */
export function CallButton({ call, openInNewTab, className, testId, ...props }: CallButtonProps) {
  // Use this result for `href`, not `call`, which can be any text.
  const address = toCallAddress(call);
  if (!address) return null;
  return (
    <a
      href={address}
      {...(openInNewTab && { target: '_blank', rel: 'noopener noreferrer' })}
      className={clsx(styles.link, className)}
      {...testIdProp(testId)}
    >
      <RoundButton {...props} icon={camera} bold tabIndex={-1}>
        Присоединиться к звонку
      </RoundButton>
    </a>
  );
}
