/*
 * Draws every size token as a bar of that width, with the number below.
 */
import type { PreviewProps } from '../previewAddress';
import { getTokens } from './themes';
import styles from './tokens.module.css';

export default function Sizes({ appearance }: Pick<PreviewProps, 'appearance'>) {
  // React takes the numbers as pixels. `compact` is compared with `undefined`, so that a compact
  // size of 0 isn't taken for a missing one.
  return getTokens(appearance).sizes.map(([name, { regular, compact }]) => (
    <section key={name} className={styles.token}>
      <h2 className={styles.name}>{name}</h2>
      <div className={styles.bar} style={{ width: regular }} />
      {compact !== undefined && <div className={styles.bar} style={{ width: compact }} />}
      <p className={styles.value}>{compact === undefined ? regular : `${regular}, compact ${compact}`}</p>
    </section>
  ));
}
