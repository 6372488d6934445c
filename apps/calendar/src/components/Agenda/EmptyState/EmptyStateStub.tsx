/*
 * Stands in for a day without events by placing a picture and a message under the usual heading.
 * Apart from `text` and `testId`, the props go to `AgendaHeading` unchanged, so its invitations
 * link works here too. `isTouch` also selects the message's font.
 */
import { Icon } from '@quillon/korble';
import clsx from 'clsx';
import { testIdProp } from '../../../utils/testIds';
import emptyCalendar from '../../pictures/emptyCalendar';
import { AgendaHeading, type AgendaHeadingProps } from '../AgendaHeading';
import styles from './EmptyStateStub.module.css';

interface EmptyStateStubProps extends AgendaHeadingProps {
  text: string;
  testId?: string;
}

/** A day's heading, and a picture with a message in place of its events. */
export const EmptyStateStub = ({ text, testId, ...heading }: EmptyStateStubProps) => (
  <div {...testIdProp(testId)}>
    <AgendaHeading {...heading} />
    <div className={styles.message}>
      <Icon icon={emptyCalendar} />
      <div
        className={clsx(
          styles.text,
          heading.isTouch ? 'orvelui--calendar_font_text_event--regular' : 'orvelui--font_headline--compact',
        )}
      >
        {text}
      </div>
    </div>
  </div>
);
