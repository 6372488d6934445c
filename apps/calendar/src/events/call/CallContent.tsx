import { Tooltip } from '@quillon/korble';
import clsx from 'clsx';
import {
  type ClipboardEventHandler,
  type ComponentProps,
  type ReactNode,
  useEffect,
  useRef,
  useState,
} from 'react';
import { toCallAddress } from '../../components/Button/toCallAddress';
import { Input } from '../../components/controls/Input';
import { LinkPreview } from '../../components/LinkPreview/LinkPreview';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { settings } from '../../settings';
import { testIdProp } from '../../utils/testIds';
import { isUrl, validateUrl } from '../../utils/validateText';
import styles from './Call.module.css';

const HINT = (
  <>
    Пожалуйста, укажите корректную ссылку. <br />
    Например: {settings.callsUrl}
  </>
);

export const getCallTestId = (stage: ECallStages): string => `${stage}-call`;

export interface CallContentProps
  extends Pick<
    ComponentProps<typeof LinkPreview>,
    'onLinkClick' | 'onCopyClick' | 'onCopySuccess' | 'onDeleteClick'
  > {
  /** The field's value: a link, or the text typed so far. */
  url: string;
  stage: ECallStages;
  isEditable?: boolean;
  onUrlChange: (url: string) => void;
  onUrlPaste?: ClipboardEventHandler<HTMLInputElement>;
  /** The button next to the text field that creates a link. */
  createControl: ReactNode;
  /** The button after the error message that tries to create a link again. */
  retryControl: ReactNode;
}

/** Shows the call link, a field to enter one, or the progress or failure of creating one. */
export function CallContent({
  url,
  stage,
  isEditable = true,
  onUrlChange,
  onUrlPaste,
  createControl,
  retryControl,
  ...linkHandlers
}: CallContentProps) {
  const root = useRef<HTMLDivElement>(null);
  const hasValidationError = stage === ECallStages.VALIDATION_ERROR;
  const hasFailed = stage === ECallStages.ERROR;
  // Text typed before a failure is still part of the form and may prevent it from being saved, so the field is shown as
  // well. It stays even when it is empty, because the user is typing into it.
  const [shouldKeepField, setShouldKeepField] = useState(false);
  if (hasFailed && url && !shouldKeepField) setShouldKeepField(true);
  useEffect(() => {
    // The field may be out of view when the user taps the save button.
    if (hasValidationError) root.current?.scrollIntoView({ block: 'center' });
  }, [hasValidationError]);

  if (stage === ECallStages.FETCH) {
    return (
      <p className={clsx(styles.text, styles.waiting)} role="status">
        Создаем ссылку...
      </p>
    );
  }
  if (stage === ECallStages.COMPLETE && isUrl(url)) {
    return (
      <LinkPreview
        className={styles.link}
        url={url}
        address={toCallAddress(url)}
        deletable={isEditable}
        {...linkHandlers}
      />
    );
  }

  const isInvalid = hasValidationError || (hasFailed && !validateUrl(url));
  const field = (
    <Tooltip visible={isInvalid} placement="bottom" overlay={HINT}>
      <div ref={root} className={styles.create} {...testIdProp(getCallTestId(stage))}>
        <Input
          className={clsx(styles.input, isInvalid && styles.invalid)}
          // Phones capitalise the first letter by default.
          autoCapitalize="off"
          placeholder="Ссылка на звонок"
          readOnly={!isEditable}
          value={isEditable ? url : ''}
          onChange={onUrlChange}
          onPaste={onUrlPaste}
        />
        {isEditable && !hasFailed && createControl}
      </div>
    </Tooltip>
  );
  if (!hasFailed) return field;
  return (
    <>
      <div className={styles.text} role="alert">
        Что-то пошло не так&nbsp;{retryControl}
      </div>
      {shouldKeepField && field}
    </>
  );
}
