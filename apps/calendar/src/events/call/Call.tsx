import { Icon, Progress, Tooltip } from '@quillon/korble';
import camera from '@tessaly/icons/categories/outline/small/camera';
import tip from '@tessaly/icons/navigation/outline/small/tip';
import { useState } from 'react';
import { FormField } from '../../components/formFields/FormField';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { testIdProp } from '../../utils/testIds';
import styles from './Call.module.css';
import { CallContent, type CallContentProps, getCallTestId } from './CallContent';

const HELP =
  'Участники встречи получат ссылку для видеозвонка и\u00a0присоединятся, когда перейдут по\u00a0ней';

/** The row's icon: a camera, or a spinner while a link is being created. */
export const getCallIconProps = (stage: ECallStages) =>
  stage === ECallStages.FETCH ? { component: <Progress secondary size={16} /> } : { icon: camera };

interface CallProps extends CallContentProps {
  /** Called when the pointer reaches the help text. */
  onHelpHover?: () => void;
}

function Help({ onHelpHover }: Pick<CallProps, 'onHelpHover'>) {
  const [hasFocus, setHasFocus] = useState(false);
  const text = (
    <div className={styles.helpText} onMouseEnter={onHelpHover}>
      {HELP}
    </div>
  );
  return (
    <Tooltip placement="left" visible={hasFocus || undefined} overlay={text}>
      <button
        type="button"
        className={styles.help}
        aria-label={HELP}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
      >
        <Icon icon={tip} sizeX={4} />
      </button>
    </Tooltip>
  );
}

/** The form row of the call link, with a help tooltip if the link can be edited. */
export function Call({ onHelpHover, ...contentProps }: CallProps) {
  const { stage, isEditable = true } = contentProps;
  return (
    <FormField {...getCallIconProps(stage)}>
      <div className={styles.field}>
        <div className={styles.content} {...testIdProp(getCallTestId(stage))}>
          <CallContent {...contentProps} />
        </div>
        {isEditable && <Help onHelpHover={onHelpHover} />}
      </div>
    </FormField>
  );
}
