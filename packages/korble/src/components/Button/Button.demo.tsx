/*
 * Shows buttons in all combinations of kind and variant, then the states of the first two kinds,
 * then different contents and sizes. The combinations are labelled with their own props by
 * `describe`, which also supplies the React keys.
 */
import close from '@tessaly/icons/actions/outline/small/close';
import camera from '@tessaly/icons/categories/outline/small/camera';
import dropDown from '@tessaly/icons/src/quillon/navigation/drop_down_small';
import Text from '../Text/Text';
import Button, { type ButtonProps } from './Button';

const kinds: ButtonProps[] = [
  {},
  { primary: true },
  { warning: true },
  { danger: true },
  { secondary: true },
];
/**
 * The flag `flat` and the variant "flat" are listed separately because they differ: a primary
 * button keeps its coloured background with the flag.
 */
const variants: ButtonProps[] = [
  {},
  { variant: 'flat' },
  { variant: 'contrast' },
  { flat: true },
  { contrast: true },
];

/**
 * The props that apply a style show hover, focus and press side by side without any input.
 */
const states: ButtonProps[] = [
  { text: 'Обычная' },
  { text: 'Под указателем', dangerouslyApplyHoverStyle: true },
  { text: 'В фокусе', dangerouslyApplyFocusStyle: true },
  { text: 'Нажата', dangerouslyApplyActiveStyle: true },
  { text: 'Недоступна', disabled: true },
  { text: 'Сохраняется', progress: true },
  { text: 'Сохраняется', progressText: true },
];

/**
 * Buttons with only an icon have a title, which gives them an accessible name.
 */
const contents: ButtonProps[] = [
  { text: 'Позвонить', icon: camera },
  { text: 'Повторять', iconAfter: dropDown },
  { text: 'Позвонить', icon: camera, contentAfter: <Text secondary>2</Text> },
  {
    text: 'Слева, а остальное место занято',
    icon: camera,
    iconAfter: dropDown,
    textMode: 'stretch',
    textAlign: 'left',
    fluid: true,
  },
  { text: 'Маленькая', small: true },
  { text: 'Большая', large: true },
  { title: 'Закрыть', icon: close },
  { title: 'Закрыть', icon: close, small: true },
  { title: 'Закрыть', icon: close, round: true },
  { title: 'Закрыть', icon: close, round: true, primary: true, large: true },
  { title: 'Закрыть', icon: close, variant: 'flat' },
];

const row = { display: 'flex', flexWrap: 'wrap', gap: 8, margin: '8px 0', padding: 8 } as const;

/**
 * Turns `{ primary: true, variant: 'flat' }` into "primary, variant flat". No props give an empty
 * string, which the fallback text replaces. The results serve as keys, so entries of one list must
 * differ in their props. It doesn't suit `contents`, where icons and elements are objects without
 * a readable text.
 */
const describe = (props: ButtonProps) =>
  Object.entries(props)
    .map(([name, value]) => (value === true ? name : `${name} ${value}`))
    .join(', ') || 'без вида';

/**
 * The translucent grey behind the variants makes white buttons visible on a white page.
 */
export default function ButtonDemo() {
  return (
    <>
      {variants.map((variant) => (
        <div key={describe(variant)} style={{ ...row, background: 'rgba(128, 128, 128, 0.2)' }}>
          {kinds.map((kind) => (
            <Button
              key={describe(kind)}
              {...kind}
              {...variant}
              icon={camera}
              text={describe({ ...kind, ...variant })}
            />
          ))}
        </div>
      ))}
      {kinds.slice(0, 2).map((kind) => (
        <div key={describe(kind)} style={row}>
          {states.map((state) => (
            <Button key={describe(state)} {...kind} {...state} />
          ))}
        </div>
      ))}
      <div style={row}>
        {contents.map((content, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <Button key={index} {...content} />
        ))}
      </div>
    </>
  );
}
