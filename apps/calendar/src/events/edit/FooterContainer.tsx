/*
 * Renders the footer of an open event, choosing between saving and responding by the user's
 * access, the event's source, unsaved changes and the current response. A new response is kept in
 * local state, so the choice is made again as soon as the user answers, before the event itself is
 * updated. The remaining props go to the menu, which shows next to either set of buttons. Nothing
 * is rendered when the user can neither save nor respond.
 */
import { Access, AttendeeStatus } from '@quillon/calendar-api';
import { type ComponentProps, useEffect, useState } from 'react';
import { FreeBusyButton } from '../../components/formFields/FreeBusyButton';
import { SubmitButton } from '../../components/formFields/SubmitButton';
import { isMailEvent } from '../../helpers/events/isMailEvent';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { isTouch } from '../../utils/source';
import { useFreeBusyScheduler } from '../attendees/useFreeBusyScheduler';
import { IntersectingEventsAlert } from '../copy/IntersectingEventsAlert';
import { Footer } from '../form/Footer';
import styles from './FooterContainer.module.css';
import { MoreParamsContainer, type MoreParamsContainerProps } from './MoreParamsContainer';
import { ReactButtonsContainer } from './ReactButtonsContainer';

type ReactionsProps = ComponentProps<typeof ReactButtonsContainer>;

interface FooterContainerProps
  extends MoreParamsContainerProps,
    Pick<ReactionsProps, 'reactToAutoSelect' | 'setReactToAutoSelect'> {
  isChanged: boolean;
  /** Saves the form. */
  onSubmit: () => void;
  /** Saves the form's changes after the user has responded to the invitation. */
  updateEventOnReact: ReactionsProps['updateEvent'];
  /** Called with the user's new response. */
  onReactEvent?: (status: AttendeeStatus) => void;
  /**
   * Off unless set, unlike `isExistSendAll` and `isExistCallAll`, which default to true. It only
   * has an effect next to the save button, and not for events from email.
   */
  isExistFreeBusyButton?: boolean;
}

/** The buttons below an open event: the save button, or the responses to an invitation, and the menu. */
export function FooterContainer({
  isChanged,
  onSubmit,
  updateEventOnReact,
  onReactEvent,
  reactToAutoSelect,
  setReactToAutoSelect,
  isExistFreeBusyButton,
  isExistSendAll = true,
  isExistCallAll = true,
  ...menuProps
}: FooterContainerProps) {
  // Both are only read here. They stay in `menuProps`, because the menu needs them too.
  const { event, isDisabled } = menuProps;
  const { uid, calendar, recurrenceID, isVirtual, access } = event;
  const { isVisible, toggleVisible } = useFreeBusyScheduler();
  // Holds a new response until `event` is updated with it.
  const [status, setStatus] = useState(event.status);
  // Runs only when the event's own status changes, so other renders keep the local response in the
  // meantime.
  useEffect(() => setStatus(event.status), [event.status]);

  // Based on the local status, not on `event.status`, so an answer takes effect in the footer at
  // once.
  const isUnanswered = status === AttendeeStatus.NEEDS_ACTION;
  const isFromMail = isMailEvent(event.source);
  // Full access can save even without changes. With write access to a web event, a changed form
  // can be saved once the status is ACCEPTED, but while it is NEEDS_ACTION the answer comes first.
  const needsSave =
    access === Access.FULL || (access !== Access.READ && (isFromMail || (isChanged && !isUnanswered)));
  // With write access to an event that isn't from email, this is the exact opposite of
  // `needsSave`, so one set of buttons shows. For one from email both can be true, and saving wins
  // below.
  const needsReactions = access === Access.WRITE && (!isChanged || isUnanswered);
  // Read access ends here. The return has to stay below the hooks, which React needs to run in the
  // same order on every render.
  if (!needsSave && !needsReactions) return null;

  return (
    <Footer>
      {needsSave ? (
        <>
          <SubmitButton testId={FORM_TEST_IDS.SAVE} disabled={isDisabled} onClick={onSubmit} />
          {isExistFreeBusyButton && !isFromMail && (
            <FreeBusyButton
              testId={FORM_TEST_IDS.FREE_BUSY_SCHEDULER}
              isFreeBusyVisible={isVisible}
              onClick={toggleVisible}
            />
          )}
        </>
      ) : (
        <>
          {isUnanswered && <IntersectingEventsAlert invitation={event} />}
          <div className={styles.reactions}>
            <ReactButtonsContainer
              uid={uid}
              calendar={calendar.uid}
              recurrenceId={recurrenceID}
              isVirtual={isVirtual}
              status={status}
              small={isTouch()}
              bold
              updateEvent={updateEventOnReact}
              reactToAutoSelect={reactToAutoSelect}
              setReactToAutoSelect={setReactToAutoSelect}
              onSuccess={(newStatus) => {
                // If the form has changes, answering an unanswered invitation makes `needsSave`
                // true, so the save button takes the place of the response buttons while
                // `isChanged` stays true.
                setStatus(newStatus);
                onReactEvent?.(newStatus);
              }}
            />
          </div>
        </>
      )}
      <MoreParamsContainer {...menuProps} isExistSendAll={isExistSendAll} isExistCallAll={isExistCallAll} />
    </Footer>
  );
}
