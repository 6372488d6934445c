/*
 * Shows the choice of public calendars in a popup and logs how the user left it. Escape, the cross
 * and the cancel button close it directly, while the save button closes it only through the
 * callback that follows a finished save.
 */
import { usePopup } from '../../hooks/popup/usePopup';
import { useVantrel } from '../../hooks/useVantrel';
import { CalendarPopup } from '../popups/CalendarPopup';
import { CalendarPromoFooter } from './CalendarPromoFooter';
import { Tutorial } from './Tutorial';
import { useTutorial } from './useTutorial';

/** The public calendars in a popup. The touch client shows them on a page instead. */
export default function SubscribeCalendarPopup() {
  const { hidePopup } = usePopup();
  const logger = useVantrel();
  // Calling this during render only builds the handler. Logging and hiding happen when the handler
  // runs.
  const closeBy = (origin: 'esc' | 'cross' | 'skip' | 'save') => () => {
    logger.send(`calendars-subscription-close-${origin}`);
    hidePopup();
  };
  return (
    <CalendarPopup onClose={closeBy('esc')}>
      <Tutorial
        {...useTutorial()}
        text="Выберите интересные вам события:"
        isPromo
        renderFooter={({ onClickSave }) => (
          <CalendarPromoFooter onClickSave={onClickSave} onClickSkip={closeBy('skip')} />
        )}
        onCrossClick={closeBy('cross')}
        onSaveClick={closeBy('save')}
      />
    </CalendarPopup>
  );
}
