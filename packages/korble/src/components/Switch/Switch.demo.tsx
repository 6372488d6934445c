/*
 * Lists the variants of the switch, first in the regular size and then compact. Enabled variants
 * without `checked` can be toggled. Those with `checked` stay as they are, because nothing here
 * updates the prop.
 */
import Switch, { type SwitchProps } from './Switch';

const variants: SwitchProps[] = [
  { title: 'Весь день' },
  { title: 'Весь день', defaultChecked: true },
  { title: 'Недоступен', disabled: true },
  { title: 'Недоступен', disabled: true, checked: true },
  { title: 'Управляется снаружи', checked: true },
];

export default function SwitchDemo() {
  return [false, true].map((compact) => (
    <div key={String(compact)} style={{ display: 'flex', flexWrap: 'wrap', gap: 16, marginBottom: 16 }}>
      {variants.map((variant, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <Switch key={index} compact={compact} {...variant} />
      ))}
    </div>
  ));
}
