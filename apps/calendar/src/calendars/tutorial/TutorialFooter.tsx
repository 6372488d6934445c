import { Button } from '@quillon/korble';
import { TUTORIAL_TEST_IDS } from '../../helpers/testIds/tutorial';

export interface TutorialFooterProps {
  /** The class of the element that holds the buttons. */
  classes?: string;
  /** There is something to save. */
  isSaveButton?: boolean;
  onClickSave: () => void;
  onClickHide: () => void;
}

/** Saves the choice, or leaves without one. */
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
