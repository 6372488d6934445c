/*
 * Shows every color token of a theme as three swatches, one for each state, with the color's value
 * below.
 */
import { getVariableName } from '@tarnwick/orvelui-tokens/processors/nameTokens';
import type { PreviewProps } from '../previewAddress';
import { getTokens } from './themes';
import styles from './tokens.module.css';

const states = ['normal', 'hover', 'active'] as const;

export default function Colors({ appearance }: Pick<PreviewProps, 'appearance'>) {
  // The swatch is painted through the token's CSS variable, but the caption prints the value from
  // the theme object, so a difference between the two can be seen. The swatches depend on the
  // declarations that `Preview` puts into the page.
  return getTokens(appearance).colors.map(([name, color]) => (
    <section key={name} className={styles.token}>
      <h2 className={styles.name}>{name}</h2>
      <div className={styles.states}>
        {states.map((state) => (
          <figure key={state} className={styles.state}>
            <div className={styles.ground}>
              <div
                className={styles.swatch}
                style={{ background: `var(${getVariableName({ key: state, prefix: `orvelui--${name}` })})` }}
              />
            </div>
            <figcaption className={styles.value}>{color[state]}</figcaption>
          </figure>
        ))}
      </div>
    </section>
  ));
}
