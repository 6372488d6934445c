import { Icon } from '@quillon/korble';
import type { RefObject } from 'react';
import { Button } from '../../../components/Button/Button';
import { secondaryIcon } from '../../../components/CalendarsList/secondaryIcon';
import { TypedFixedSelect } from '../../../components/controls/TypedFixedSelect';
import more from '../../../components/pictures/more';
import { FORM_TEST_IDS } from '../../../helpers/testIds/form';
import { CallButton } from '../CallButton';
import styles from './CallCreateMenu.module.css';
import type { CallCreationMethod, MethodOption } from './callMethods';

const moreIcon = secondaryIcon(more);

interface CallCreateMenuProps {
  options: readonly MethodOption[];
  selectedMethod?: CallCreationMethod | null;
  /** The label. */
  children: string;
  onCreateClick: (method: CallCreationMethod) => void;
  onMenuOpen?: () => void;
  /** Whether to use the phone's native picker. */
  useNativeSelect?: boolean;
  containerRef?: RefObject<HTMLElement | null>;
}

/** A button that creates a call link with the only or the last used method, and a menu if there are several. */
export function CallCreateMenu({
  options,
  selectedMethod,
  children: label,
  onCreateClick,
  onMenuOpen,
  useNativeSelect,
  containerRef,
}: CallCreateMenuProps) {
  const [firstOption, ...otherOptions] = options;
  const method = otherOptions.length > 0 ? selectedMethod : firstOption?.value;
  const createButton = method && <CallButton onClick={() => onCreateClick(method)}>{label}</CallButton>;
  if (otherOptions.length === 0) return createButton;

  const selectProps = {
    options,
    onChange: ({ value }: MethodOption) => onCreateClick(value),
    onMenuOpen,
    useNativeSelect,
    containerRef,
    optionsStyle: 'large',
    right: true,
    menuForceBottom: true,
    menuMinWidth: 200,
    menuContainerClassname: styles.list,
  } as const;
  if (!createButton)
    return <TypedFixedSelect {...selectProps} link className={styles.link} placeholder={label} />;
  return (
    <div className={styles.split}>
      {createButton}
      <div className={styles.more}>
        {/* A native select can't be styled, so it is invisible and placed on top of this icon. */}
        {useNativeSelect && <Icon icon={moreIcon} sizeX={4} />}
        <TypedFixedSelect
          {...selectProps}
          className={useNativeSelect ? styles.unseen : undefined}
          title="Другие способы"
          value={method}
          valueRenderer={() => <Button flat icon={moreIcon} testId={FORM_TEST_IDS.THREE_POINTS} />}
        />
      </div>
    </div>
  );
}
