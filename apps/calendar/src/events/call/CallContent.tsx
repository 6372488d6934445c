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
  /** What the field holds: a link, or what was typed of one. */
  url: string;
  stage: ECallStages;
  isEditable?: boolean;
  onUrlChange: (url: string) => void;
  onUrlPaste?: ClipboardEventHandler<HTMLInputElement>;
  /** Stands beside the empty field and creates a link. */
  createControl: ReactNode;
  /** Stands behind the words that no link could be created. */
  retryControl: ReactNode;
}

/** The call link as far as there is one: a link, a field to type it into, or how its creation goes. */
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
  const isRefused = stage === ECallStages.VALIDATION_ERROR;
  const hasFailed = stage === ECallStages.ERROR;
  // What was typed before a failure is still there, and may be what keeps the form from being saved. Its field then
  // stays also while it is empty: somebody is typing into it.
  const [isFieldKept, setIsFieldKept] = useState(false);
  if (hasFailed && url && !isFieldKept) setIsFieldKept(true);
  useEffect(() => {
    // The button that tried to save the form may be far away.
    if (isRefused) root.current?.scrollIntoView({ block: 'center' });
  }, [isRefused]);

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

  const isInvalid = isRefused || (hasFailed && !validateUrl(url));
  const field = (
    <Tooltip visible={isInvalid} placement="bottom" overlay={HINT}>
      <div ref={root} className={styles.create} {...testIdProp(getCallTestId(stage))}>
        <Input
          className={clsx(styles.input, isInvalid && styles.invalid)}
          // Phones begin other texts with a capital, which no link has.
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
      {isFieldKept && field}
    </>
  );
}
