import { Button } from '@quillon/korble';
import { isTouch } from '../../utils/source';
import { Footer } from '../form/Footer';

interface ImportCalendarFooterProps {
  importButtonText: string;
  importLoading: boolean;
  onImport: () => void;
  /** Called by the cancel button. The touch client doesn't show it, because its host has a back button. */
  onCancel?: () => void;
  importTestId?: string;
  cancelTestId?: string;
}

export const ImportCalendarFooter = ({
  importButtonText,
  importLoading,
  onImport,
  onCancel,
  importTestId,
  cancelTestId,
}: ImportCalendarFooterProps) => (
  <Footer touchMode>
    <Button
      primary
      text={importButtonText}
      progress={importLoading}
      onClick={onImport}
      testId={importTestId}
    />
    {!isTouch() && <Button text="Отменить" onClick={onCancel} testId={cancelTestId} />}
  </Footer>
);
