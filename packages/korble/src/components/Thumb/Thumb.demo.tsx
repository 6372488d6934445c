/*
 * Shows cards with a picture, a full-size picture, plain content and an error, each described by
 * an entry of one list.
 */
import Text from '../Text/Text';
import Thumb, { type ThumbProps } from './Thumb';

/**
 * Encoded because a raw `#`, as in the fill colours, would start the URL's fragment and cut the
 * picture off.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 6"><path fill="#9EDBFF" d="M0 0h8v6H0z"/><path fill="#4BB34B" d="M0 6l3-4 2 2 1-1 2 3z"/></svg>',
)}`;

const header = (
  <div style={{ padding: 12 }}>
    <Text>Отчёт.pdf</Text>
  </div>
);
const footer = <Text>2,4 МБ</Text>;

/**
 * `title` is also the React key, so it must be unique in the list.
 */
const thumbs: ThumbProps[] = [
  { title: 'Картинка', mode: 'preview', content: picture, header, tooltip: 'Отчёт.pdf' },
  {
    title: 'Картинка во всю карточку',
    mode: 'previewFull',
    content: picture,
    header,
    footer,
    dangerouslyApplyHoverStyle: true,
  },
  { title: 'Без картинки', mode: 'noPreview', content: <Text>Нет картинки</Text>, header, footer },
  { title: 'Ошибка', mode: 'noPreview', content: <Text>Не загрузился</Text>, bgMode: 'error' },
];

export default function ThumbDemo() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 16 }}>
      {thumbs.map((thumb) => (
        <Thumb key={thumb.title} {...thumb} />
      ))}
    </div>
  );
}
