import { useEffect } from 'react';
import { ECallStages } from '../../helpers/eventForm/ECallStages';

/** Leads the field into the stage in which it says what is wrong, and out of it. */
export function useValidationStage(
  hasError: boolean,
  stage: ECallStages,
  setStage: (stage: ECallStages) => void,
): void {
  // Only the error itself counts: a link that is being created meanwhile has a stage of its own.
  useEffect(() => {
    if (hasError) setStage(ECallStages.VALIDATION_ERROR);
    else if (stage === ECallStages.VALIDATION_ERROR) setStage(ECallStages.DEFAULT);
  }, [hasError]);
}
