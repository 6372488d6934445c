import type { ClipboardEvent } from 'react';
import type { ECallStages } from '../../helpers/eventForm/ECallStages';
import { useAppConfiguration } from '../../services/appConfiguration';
import { settings } from '../../settings';
import { useUser } from '../../user/useUser';
import { isUrl } from '../../utils/validateText';
import { Call } from './Call';
import { CallButton } from './CallButton';
import { useCallStages } from './useCallStages';
import { useCalls } from './useCalls';

export interface CallContainerProps {
  /** The call link, or the text typed so far. */
  call: string;
  callStage: ECallStages;
  onChange: (call: string) => void;
  setCallStage: (stage: ECallStages) => void;
  /** Whether to show an error because `call` isn't a valid link. */
  validationError?: boolean;
  isEditable?: boolean;
  /** Called when the user requests a new link or pastes a link of the call service. */
  onCreateClick?: () => void;
  /** Called when the user copies the link. */
  onCopyClick?: () => void;
  onDeleteClick?: () => void;
  onLinkClick?: () => void;
  /** Called when the user pastes a link, unless `onCreateClick` is called for it. */
  onLinkPaste?: () => void;
  onHelpHover?: () => void;
}

/** The event's call link. The user can create one with a tap, or enter their own. */
export function CallContainer(props: CallContainerProps) {
  const { call, callStage, onChange, isEditable } = props;
  const { onCreateClick, onCopyClick, onLinkClick, onLinkPaste, onHelpHover } = props;
  const { callsApiType } = useAppConfiguration();
  const { email } = useUser().user;
  const createLink = useCalls(callsApiType);
  const { create, remove } = useCallStages(props);

  const handleCreate = () => {
    onCreateClick?.();
    return create(() => createLink({ email }));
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
      createControl={<CallButton onClick={handleCreate}>Создать</CallButton>}
      retryControl={<CallButton onClick={handleCreate}>попробуйте еще раз</CallButton>}
      onUrlChange={onChange}
      onUrlPaste={handlePaste}
      onLinkClick={onLinkClick}
      onCopySuccess={onCopyClick}
      onDeleteClick={remove}
      onHelpHover={onHelpHover}
    />
  );
}
