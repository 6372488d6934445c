/*
 * Lays out chips in their different shapes and states, some with an avatar or a close handler that
 * does nothing. States are forced by props, so they can be compared side by side.
 */
import { noop } from '../assets/baseProps';
import Chip, { type ChipProps } from './Chip';

/**
 * The SVG is encoded because a bare `#` would start the fragment of the URL and cut the image off.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path fill="#9EDBFF" d="M0 0h8v8H0z"/></svg>',
)}`;

/**
 * The text is also the React key, so it must differ between chips.
 */
const chips: ChipProps[] = [
  { text: 'Без аватара' },
  { text: 'Анна Белова', avatar: picture, onCloseClick: noop },
  { text: 'Очень длинное имя, которое не помещается в одну строку', onCloseClick: noop },
  { text: 'square', mode: 'square', onCloseClick: noop },
  { text: 'largeRoundedSquare', mode: 'largeRoundedSquare', avatar: picture, onCloseClick: noop },
  { text: 'hover', hover: true },
  { text: 'focus', focus: true },
  { text: 'active', active: true },
  { text: 'error', error: true, onCloseClick: noop },
  { text: 'error, hover', error: true, hover: true },
  { text: 'error, active', error: true, active: true },
];

export default function ChipDemo() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8 }}>
      {chips.map((chip) => (
        <Chip key={chip.text} {...chip} />
      ))}
    </div>
  );
}
