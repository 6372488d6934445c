/*
 * Shows tooltips that react to the pointer, one per entry of a list, and below them a promo
 * tooltip that is kept open by `visible`. That one gets a `noop` as `onClose` because the cross
 * appears only if there is a handler; pressing it changes nothing.
 */
import { noop } from '../assets/baseProps';
import Button from '../Button/Button';
import Tooltip, { type TooltipProps } from './Tooltip';

/**
 * The first item is both the button's text and the React key, so it must be unique.
 */
const tooltips: [string, TooltipProps][] = [
  ['Наведите курсор', {}],
  ['Со стрелкой', { arrow: true, animated: true }],
  ['Справа, иначе снизу', { arrow: true, placement: 'right', reservePlacement: 'bottom' }],
  ['Через полсекунды', { delayBeforeAnimation: 500, delay: 500 }],
  ['По нажатию', { showByClick: true }],
];

export default function TooltipDemo() {
  return (
    <>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 16 }}>
        {tooltips.map(([name, props]) => (
          <Tooltip key={name} inline overlay="Подсказка" {...props}>
            <Button text={name} />
          </Tooltip>
        ))}
      </div>
      <div style={{ position: 'relative', height: 160, marginTop: 24 }}>
        <Tooltip
          inline
          visible
          promo
          arrow
          arrowMode="soft"
          placement="bottomLeftCorner"
          overlay="Теперь встречу можно перенести прямо из сетки"
          onClose={noop}
        >
          <Button text="Всегда видна" />
        </Tooltip>
      </div>
    </>
  );
}
