/*
 * Shows an overlay at each listed placement, first with triangular arrows, then with soft ones. An
 * example keeps its underlay's element in state and passes it on, so the overlay is positioned as
 * soon as the element exists.
 */
import { useState } from 'react';
import Text from '../Text/Text';
import Overlay, { type OverlayProps } from './Overlay';
import type { Placement } from './placement';

const placements: Placement[] = [
  'top',
  'bottom',
  'left',
  'right',
  'topLeft',
  'topRight',
  'bottomLeft',
  'bottomRight',
  'leftTop',
  'rightTop',
  'topLeftCorner',
  'topRightCorner',
  'bottomLeftCorner',
  'bottomRightCorner',
  'leftTopCorner',
  'rightTopCorner',
];

function Example(props: OverlayProps) {
  // Soft arrows come with taller content. The overlay takes up no space in the layout, so the
  // larger margin has to make room for it.
  const isSoft = props.arrowMode === 'soft';
  const [underlay, setUnderlay] = useState<Element | null>(null);
  return (
    <div style={{ position: 'relative', width: 120, margin: `${isSoft ? 112 : 64}px 100px` }}>
      <div ref={setUnderlay} style={{ padding: '8px 0', border: '1px dashed', textAlign: 'center' }}>
        <Text mode="small">{props.placement}</Text>
      </div>
      <Overlay {...props} underlayElement={underlay}>
        <div style={{ padding: 8 }}>
          <Text mode="small">Подсказка</Text>
          {isSoft && <div style={{ height: 56 }} />}
        </div>
      </Overlay>
    </div>
  );
}

export default function OverlayDemo() {
  // Corner placements are left out for triangles, which gives 10 examples there and 16 with soft
  // arrows.
  return (
    <>
      {(['triangle', 'soft'] as const).map((arrowMode) => (
        <div key={arrowMode} style={{ display: 'flex', flexWrap: 'wrap', overflow: 'hidden' }}>
          {placements
            .filter((placement) => arrowMode === 'soft' || !placement.includes('Corner'))
            .map((placement) => (
              <Example key={placement} arrow arrowMode={arrowMode} placement={placement} />
            ))}
        </div>
      ))}
    </>
  );
}
