import type { ClipboardEvent } from 'react';
import { Feature } from '../../common/user/features';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { useAppConfiguration } from '../../services/appConfiguration';
import { settings } from '../../settings';
import { useHasFeatures } from '../../user/useHasFeatures';
import { useUser } from '../../user/useUser';
import { isCallsDisabledByBuild } from '../../utils/buildOptions';
import { isUrl } from '../../utils/validateText';
import { Call } from './Call';
import { CallButton } from './CallButton';
import { useCalls } from './useCalls';
import { useValidationStage } from './useValidationStage';

export interface CallContainerProps {
  /** The form's call link, or what was typed of one. */
  call: string;
  callStage: ECallStages;
  onChange: (call: string) => void;
  setCallStage: (stage: ECallStages) => void;
  /** A save was refused because this is no link. */
  validationError?: boolean;
  isEditable?: boolean;
  /** Called when a link is asked for, and when one of the call service is pasted. */
  onCreateClick?: () => void;
  /** Called when the link has been copied. */
  onCopyClick?: () => void;
  onDeleteClick?: () => void;
  onLinkClick?: () => void;
  /** Called when a link to anywhere else is pasted. */
  onLinkPaste?: () => void;
  onHelpHover?: () => void;
}

/** The call link of an event: one tap creates it, or somebody pastes their own. */
export function CallContainer({
  call,
  callStage,
  onChange,
  setCallStage,
  validationError = false,
  isEditable,
  onCreateClick,
  onCopyClick,
  onDeleteClick,
  onLinkClick,
  onLinkPaste,
  onHelpHover,
}: CallContainerProps) {
  const [hasCalls] = useHasFeatures([Feature.CALL]).features;
  const { callsApiType } = useAppConfiguration();
  const { email } = useUser().user;
  const createLink = useCalls(callsApiType);
  useValidationStage(validationError, callStage, setCallStage);
  if (!hasCalls || isCallsDisabledByBuild()) return null;

  const create = async () => {
    onCreateClick?.();
    setCallStage(ECallStages.FETCH);
    try {
      onChange(await createLink({ email }));
      setCallStage(ECallStages.COMPLETE);
    } catch {
      setCallStage(ECallStages.ERROR);
    }
  };
  const remove = () => {
    onChange('');
    setCallStage(ECallStages.DEFAULT);
    onDeleteClick?.();
  };
  const handlePaste = ({ clipboardData }: ClipboardEvent) => {
    const text = clipboardData.getData('Text');
    if (!isUrl(text)) return;
    if (text.includes(settings.callsUrl)) onCreateClick?.();
    else onLinkPaste?.();
  };

  return (
    <Call
      url={call}
      stage={callStage}
      isEditable={isEditable}
      createControl={<CallButton onClick={create}>Создать</CallButton>}
      retryControl={<CallButton onClick={create}>попробуйте еще раз</CallButton>}
      onUrlChange={onChange}
      onUrlPaste={handlePaste}
      onLinkClick={onLinkClick}
      onCopySuccess={onCopyClick}
      onDeleteClick={remove}
      onHelpHover={onHelpHover}
    />
  );
}
