/*
 * Lays out an avatar beside a title and an optional description. The props are first reduced to
 * two flags, `isSecondary` and `isTruncated`, which then set the wrappers' classes and the props
 * of `Text` together. The row holds no state, so what it shows follows from its props.
 */
import clsx from 'clsx';
import type { ReactNode } from 'react';
import Avatar, { type AvatarProps } from '../Avatar/Avatar';
import type { sizes } from '../common/size';
import type { IconTree } from '../Icon/iconTree';
import Text from '../Text/Text';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Contact.styles';

export interface ContactProps {
  title?: ReactNode;
  description?: ReactNode;
  avatar?: string | null;
  /** Shown when there is no `avatar`. */
  icon?: IconTree | null;
  avatarOverlay?: AvatarProps['overlay'];
  /**
   * One of the names in `sizes`. It is passed to `Avatar` as a boolean prop of that name, so
   * `small` becomes `small={true}`.
   */
  avatarSize?: (typeof sizes)[number];
  textMode?: 'normal' | 'secondary';
  /** Maximum width of the row in px. If set, each text stays on one line and is truncated with an ellipsis. */
  maxWidth?: number;
  testIds?: Partial<Record<'contact' | 'avatar' | 'title' | 'description', string>>;
  classes?: ClassOverrides;
}

/** An avatar with one or two lines of text beside it. */
export default function Contact(props: ContactProps) {
  const { title, description, avatar, icon, avatarSize = 'small', textMode, maxWidth, testIds = {} } = props;
  const classes = useStyles(props);
  const isSecondary = textMode === 'secondary';
  // A `maxWidth` of 0 counts as not set: the row then gets `none` and its texts may wrap. With 160
  // it gets `160px`.
  const isTruncated = Boolean(maxWidth);
  // Truncation needs this class on the wrapper and `nowrap` on the text, so both depend on
  // `isTruncated`.
  const truncateClass = isTruncated && classes.truncateWrapper;
  return (
    <div
      data-test-id={testIds.contact}
      className={classes.contact}
      style={{ maxWidth: isTruncated ? `${maxWidth}px` : 'none' }}
    >
      <div className={classes.contactAvatar}>
        <Avatar
          {...{ [avatarSize]: true }}
          image={avatar}
          icon={avatar ? undefined : icon}
          overlay={props.avatarOverlay}
          testId={testIds.avatar}
        />
      </div>
      <div className={classes.contactDetails}>
        <div className={clsx(truncateClass, isSecondary && classes.secondary)}>
          <Text testId={testIds.title} secondary={isSecondary} nowrap={isTruncated}>
            {title}
          </Text>
        </div>
        {description && (
          <div className={clsx(truncateClass, classes.secondary)}>
            <Text mode="small" secondary nowrap={isTruncated} testId={testIds.description}>
              {description}
            </Text>
          </div>
        )}
      </div>
    </div>
  );
}
