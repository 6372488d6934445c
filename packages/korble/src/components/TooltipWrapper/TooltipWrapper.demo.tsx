/*
 * Shows a password field whose hint, at least eight characters, appears when the field gets the
 * focus.
 */
import Text from '../Text/Text';
import TooltipWrapper from './TooltipWrapper';

export default function TooltipWrapperDemo() {
  return (
    <div style={{ width: 240 }}>
      <TooltipWrapper tooltip={<Text mode="small">Не короче восьми знаков</Text>}>
        {(handlers) => <input {...handlers} aria-label="Пароль" placeholder="Поставьте курсор сюда" />}
      </TooltipWrapper>
    </div>
  );
}
