/*
 * Shows every font token as a sample text in its regular and compact variants, with the font's
 * values below.
 */
import { convertCamelToSnake } from '@tarnwick/orvelui-tokens/processors/text';
import type { PreviewProps } from '../previewAddress';
import { getTokens } from './themes';
import styles from './tokens.module.css';

export default function Fonts({ appearance }: Pick<PreviewProps, 'appearance'>) {
  return getTokens(appearance).fonts.map(([name, font]) => (
    <section key={name} className={styles.token}>
      <h2 className={styles.name}>{name}</h2>
      {(['regular', 'compact'] as const).map((density) => {
        // `compact` may be partial or missing, and `regular` fills the gaps: with 16 / 20px in
        // `regular` and only a `fontSize` of 15 in `compact`, the compact line reads 15 / 20.
        const { fontSize, lineHeight, fontWeight } = { ...font.regular, ...font[density] };
        // The sample gets its font from a CSS class, not from the values printed below it.
        return (
          <div key={density}>
            <div className={`orvelui--${convertCamelToSnake(name)}--${density}`}>Встреча в 10:30</div>
            <p className={styles.value}>
              {density}: {fontSize} / {Number.parseInt(String(lineHeight), 10)}, {fontWeight}
            </p>
          </div>
        );
      })}
    </section>
  ));
}
