import { Button } from '@quillon/korble';
import { TUTORIAL_TEST_IDS } from '../../helpers/testIds/tutorial';

export interface TutorialFooterProps {
  /** The class of the element that holds the buttons. */
  classes?: string;
  /** Shows the button that saves, instead of the one that skips the tutorial. */
  isSaveButton?: boolean;
  onClickSave: () => void;
  onClickHide: () => void;
}

/** The button that saves the selected calendars or skips the tutorial. */
export const TutorialFooter = ({
  classes,
  isSaveButton = false,
  onClickSave,
  onClickHide,
}: TutorialFooterProps) => (
  <div className={classes}>
    {isSaveButton ? (
      <Button primary fluid text="Сохранить" onClick={onClickSave} testId={TUTORIAL_TEST_IDS.finish} />
    ) : (
      <Button primary fluid text="Пропустить" onClick={onClickHide} testId={TUTORIAL_TEST_IDS.skip} />
    )}
  </div>
);
