/*
 * Connects the call row to the creation methods that the app configuration offers. A choice in the
 * menu goes to `handleCreate`, which reports it and hands the actual request to `create` from
 * `useCallStages`; the resulting link and stage come back through the props, as the form owns
 * them. The row also shows a promo for one of the methods, which ends when the user closes it or
 * picks that method.
 */
import type { ClipboardEvent, RefObject } from 'react';
import { FormField } from '../../../components/formFields/FormField';
import { ECallStages } from '../../../helpers/eventForm/ECallStages';
import { useAppConfiguration } from '../../../services/appConfiguration';
import { useUser } from '../../../user/useUser';
import { testIdProp } from '../../../utils/testIds';
import { useToggleState } from '../../../utils/useToggleState';
import { isUrl } from '../../../utils/validateText';
import { useUserPromoFlags } from '../../fields/useUserPromoFlags';
import { getCallIconProps } from '../Call';
import type { CallContainerProps as FieldProps } from '../CallContainer';
import { CallContent, getCallTestId } from '../CallContent';
import { useCallStages } from '../useCallStages';
import { CallCreateMenu } from './CallCreateMenu';
import { CallCreationMethod, getMethodOptions } from './callMethods';
import { OrvelCallsPromo } from './OrvelCallsPromo';
import { useCreateCallLink } from './useCreateCallLink';

/**
 * `onCreateClick` is left out because it is declared anew with the chosen method as its argument,
 * which the inherited type doesn't allow. This row has no help text, hence no `onHelpHover`.
 */
interface CallContainerProps extends Omit<FieldProps, 'onCreateClick' | 'onHelpHover'> {
  useNativeSelect?: boolean;
  /** The form's root element, relative to which the menu is positioned. */
  containerRef?: RefObject<HTMLElement | null>;
  onCreateClick?: (method: CallCreationMethod) => void;
  /** Called when the link has been created. */
  onCreateSuccess?: (method: CallCreationMethod) => void;
  onMenuOpen?: () => void;
}

/** The call link of an event, for builds that let the user choose which service creates it. */
export function CallContainer({ onCreateClick, ...props }: CallContainerProps) {
  const { call, callStage, onChange, isEditable = true, useNativeSelect, containerRef } = props;
  const { onCreateSuccess, onMenuOpen, onCopyClick, onLinkClick, onLinkPaste } = props;
  const options = getMethodOptions(useAppConfiguration());
  const { email } = useUser().user;
  // `selectedMethod` is undefined until it is known, and the row is shown as loading for that
  // time.
  const { selectedMethod, createCallLink } = useCreateCallLink({ email });
  // The promo is pointless if the method it announces isn't among the options.
  const promo = useToggleState(options.some(({ value }) => value === CallCreationMethod.ORVEL));
  const { needShow, onTargetComplete } = useUserPromoFlags({ flagName: 'orvel-calls-promo' });
  const { create, remove } = useCallStages(props);

  // Hides the promo in this form at once, and also tells the user's promo flags that it has done
  // its job.
  const finishPromo = () => {
    promo.off();
    onTargetComplete();
  };
  const handleCreate = (method: CallCreationMethod) => {
    // Picking the announced method ends the promo just as closing it does, even if the creation
    // fails afterwards.
    if (method === CallCreationMethod.ORVEL) finishPromo();
    onCreateClick?.(method);
    // Success is reported inside the callback, after the await, so a rejected request skips it and
    // the error reaches `create`.
    return create(async () => {
      const link = await createCallLink(method);
      onCreateSuccess?.(method);
      return link;
    });
  };
  const handlePaste = ({ clipboardData }: ClipboardEvent) => {
    // Only reports the paste. The text itself enters the form through `onChange`, and pasted text
    // that isn't a link is not reported.
    if (isUrl(clipboardData.getData('Text'))) onLinkPaste?.();
  };

  // Shared by the create and retry menus. `onMenuOpen` is missing here because only the create
  // menu reports being opened.
  const menuProps = { options, selectedMethod, useNativeSelect, containerRef, onCreateClick: handleCreate };
  return (
    <>
      <FormField
        {...getCallIconProps(callStage)}
        {...testIdProp(getCallTestId(callStage))}
        isLoading={selectedMethod === undefined}
      >
        <CallContent
          url={call}
          stage={callStage}
          isEditable={isEditable}
          createControl={
            <CallCreateMenu {...menuProps} onMenuOpen={onMenuOpen}>
              Создать
            </CallCreateMenu>
          }
          retryControl={<CallCreateMenu {...menuProps}>Повторить</CallCreateMenu>}
          onUrlChange={onChange}
          onUrlPaste={handlePaste}
          onLinkClick={onLinkClick}
          onCopyClick={onCopyClick}
          onDeleteClick={remove}
        />
      </FormField>
      {promo.isOn && needShow && isEditable && callStage === ECallStages.DEFAULT && (
        <OrvelCallsPromo onClose={finishPromo} />
      )}
    </>
  );
}
