import { useEffect } from 'react';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import type { CallContainerProps } from './CallContainer';

/** Creates and removes the call link, and updates the field's stage accordingly. */
export function useCallStages({
  callStage,
  setCallStage,
  onChange,
  onDeleteClick,
  validationError = false,
}: CallContainerProps) {
  // Must not run when only `callStage` changes: it would override the stage of a link that is being created.
  useEffect(() => {
    if (validationError) setCallStage(ECallStages.VALIDATION_ERROR);
    else if (callStage === ECallStages.VALIDATION_ERROR) setCallStage(ECallStages.DEFAULT);
  }, [validationError]);

  const create = async (createLink: () => Promise<string>): Promise<void> => {
    setCallStage(ECallStages.FETCH);
    try {
      onChange(await createLink());
      setCallStage(ECallStages.COMPLETE);
    } catch (error) {
      // Only the message: the error itself can carry the request, and with it the access token.
      console.error(`Call link: ${error instanceof Error ? error.message : 'unknown error'}`);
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
