import { useEffect } from 'react';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import type { CallContainerProps } from './CallContainer';

/** Creates and removes the call link, and leads the field through the stages in which it says how that goes. */
export function useCallStages({
  callStage,
  setCallStage,
  onChange,
  onDeleteClick,
  validationError = false,
}: CallContainerProps) {
  // Only the error itself counts: a link that is being created meanwhile has a stage of its own.
  useEffect(() => {
    if (validationError) setCallStage(ECallStages.VALIDATION_ERROR);
    else if (callStage === ECallStages.VALIDATION_ERROR) setCallStage(ECallStages.DEFAULT);
  }, [validationError]);

  const create = async (createLink: () => Promise<string>): Promise<void> => {
    setCallStage(ECallStages.FETCH);
    try {
      onChange(await createLink());
      setCallStage(ECallStages.COMPLETE);
    } catch {
      setCallStage(ECallStages.ERROR);
    }
  };
  const remove = (): void => {
    onChange('');
    setCallStage(ECallStages.DEFAULT);
    onDeleteClick?.();
  };
  return { create, remove };
}
