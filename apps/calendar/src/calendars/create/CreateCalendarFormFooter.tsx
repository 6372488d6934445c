/*
 * Shows the submit button of the create form, with a shorter text on touch devices, and disables
 * it while a save is running or the form is reported as not valid.
 */
import { Button } from '@quillon/korble';
import { isTouch } from '../../utils/source';
import { Footer } from '../form/Footer';

interface CreateCalendarFormFooterProps {
  onCalendarCreate: () => void;
  valid: boolean;
  loading: boolean;
  testId?: string;
}

export const CreateCalendarFormFooter = ({
  onCalendarCreate,
  valid,
  loading,
  testId,
}: CreateCalendarFormFooterProps) => (
  <Footer touchMode={isTouch()}>
    <Button
      primary
      text={isTouch() ? 'Добавить' : 'Добавить календарь'}
      progressText={loading}
      disabled={loading || !valid}
      onClick={onCalendarCreate}
      testId={testId}
    />
  </Footer>
);
