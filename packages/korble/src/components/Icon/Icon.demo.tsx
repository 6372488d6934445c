/*
 * Shows one chevron at its own size, enlarged, painted and as a toggle that turns it over.
 */
import { useState } from 'react';
import { fillIcon } from '../helpers/fillIcon';
import Icon from './Icon';
import type { IconTree } from './iconTree';

/**
 * The path joins (3,6), (13,6) and (8,11), a triangle pointing down. `currentColor` makes it
 * follow the text colour until it is painted.
 */
const chevron: IconTree = {
  name: 'svg',
  attrs: { width: '16', height: '16', viewBox: '0 0 16 16', fill: 'currentColor' },
  childs: [{ name: 'path', attrs: { d: 'M3 6h10l-5 5z' } }],
};

export default function IconDemo() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Icon icon={chevron} /> <Icon icon={chevron} sizeX={6} /> <Icon icon={chevron} sizeX={10} />{' '}
      <Icon icon={fillIcon(chevron, { fill: '#005FF9' })} sizeX={10} />{' '}
      <button type="button" onClick={() => setIsOpen(!isOpen)}>
        <Icon icon={chevron} upsidedown={isOpen} title="Перевернуть" />
      </button>
    </>
  );
}
