/*
 * Builds a gallery of icon modules found by a glob, plus three pictures imported by hand. Each
 * entry pairs a caption with an icon tree, and the grid draws it in its own size, enlarged, and
 * enlarged with a fill.
 */
import type { CSSProperties } from 'react';
import { fillIcon } from '../helpers/fillIcon';
import Progress from '../Progress/Progress';
import arrow from '../pictures/arrow';
import arrowPartLeft from '../pictures/arrow_part_left';
import arrowPartRight from '../pictures/arrow_part_right';
import Icon from './Icon';
import type { IconTree } from './iconTree';

const modules = import.meta.glob<IconTree>('../../../../icons/src/*/**/*.ts', {
  eager: true,
  import: 'default',
});

/**
 * The regular expression cuts the path up to `/icons/src/` and the extension:
 * `../../../../icons/src/a/b.ts` becomes `a/b`. The result is also the React key, so it has to be
 * unique.
 */
const pictures = [
  ...Object.entries(modules).map(
    ([path, icon]) => [path.replace(/^.*?\/icons\/src\/|\.ts$/g, ''), icon] as const,
  ),
  ['arrow', arrow] as const,
  ['arrow_part_left', arrowPartLeft] as const,
  ['arrow_part_right', arrowPartRight] as const,
];

/**
 * `fill` is inherited by pictures that set none. With 16px gaps, a grid 814px wide fits five 150px
 * columns.
 */
const grid: CSSProperties = {
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(150px, 1fr))',
  gap: 16,
  fill: 'currentColor',
};
const sizes: CSSProperties = { display: 'flex', alignItems: 'center', gap: 8 };
/**
 * Lets long paths without spaces break inside their column.
 */
const caption: CSSProperties = { fontSize: 11, overflowWrap: 'anywhere' };

/** The spinner and every icon in its own size, enlarged and painted. */
export default function PicturesDemo() {
  return (
    <div style={grid}>
      <figure style={{ margin: 0 }}>
        <div style={sizes}>
          <Progress size={16} />
          <Progress />
          <Progress size={40} primary />
        </div>
        <figcaption style={caption}>progress</figcaption>
      </figure>
      {pictures.map(([path, icon]) => (
        <figure key={path} style={{ margin: 0 }}>
          <div style={sizes}>
            <Icon icon={icon} />
            <Icon icon={icon} sizeX={10} />
            <Icon icon={fillIcon(icon, { fill: '#005FF9' })} sizeX={10} />
          </div>
          <figcaption style={caption}>{path}</figcaption>
        </figure>
      ))}
    </div>
  );
}
