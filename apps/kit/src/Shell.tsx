/*
 * Lays out the toolbar, the lists of sections, and an iframe for each appearance shown. The three
 * choices live in the URL hash, so a click changes the hash, which renders `Shell` again. A new
 * section changes the address of the iframes, and they load it. A new width only resizes them, so
 * their pages keep their state.
 */
import { Choice } from './Choice';
import { appearances, getPreviewAddress } from './previewAddress';
import styles from './Shell.module.css';
import { componentSections, sections, tokenSections } from './sections';
import { useHashChoice } from './useHashChoice';

/**
 * `both` comes first because `useHashChoice` falls back to the first option.
 */
const appearanceChoices = ['both', ...appearances] as const;

/** In px: a phone, the widest touch viewport, the narrowest desktop viewport, and a desktop. */
const widths = ['360', '767', '768', '1200'] as const;

export function Shell() {
  // Both lists of sections share this one choice, so picking a component releases the pressed
  // button under "Tokens".
  const [section, setSection] = useHashChoice('section', Object.keys(sections));
  const [appearance, setAppearance] = useHashChoice('appearance', appearanceChoices);
  const [width, setWidth] = useHashChoice('width', widths);

  // The iframes are keyed by appearance: going from `both` to `dark` removes the light one and
  // keeps the dark one with its loaded page.
  return (
    <div className={styles.shell}>
      <header className={styles.toolbar}>
        <Choice label="Appearance" options={appearanceChoices} value={appearance} onChange={setAppearance} />
        <Choice label="Width" options={widths} value={width} onChange={setWidth} />
      </header>
      <nav className={styles.sections}>
        <Choice label="Tokens" options={Object.keys(tokenSections)} value={section} onChange={setSection} />
        <Choice
          label="Components"
          options={Object.keys(componentSections)}
          value={section}
          onChange={setSection}
        />
      </nav>
      <div className={styles.previews}>
        {(appearance === 'both' ? appearances : [appearance]).map((name) => (
          <iframe
            key={name}
            title={`${section}, ${name}`}
            className={styles.preview}
            style={{ width: Number(width) }}
            src={getPreviewAddress({ section, appearance: name })}
          />
        ))}
      </div>
    </div>
  );
}
