/*
 * Renders one demo section as a page of its own, styled by the CSS declarations of the chosen
 * theme. The section's module is loaded when it is first rendered. Until then `Suspense` shows
 * nothing, and if loading or rendering fails, `ErrorNote` shows the error instead.
 */
import { getDeclarations as getLightDeclarations } from '@tarnwick/orvelui-tokens/themes/calendar/cssVars/declarations';
import { getDeclarations as getDarkDeclarations } from '@tarnwick/orvelui-tokens/themes/calendarDark/cssVars/declarations';
import { lazy, Suspense } from 'react';
import { ErrorNote } from './ErrorNote';
import './Preview.css';
import type { PreviewProps } from './previewAddress';
import { type SectionModule, sections } from './sections';

const declarations = { light: getLightDeclarations, dark: getDarkDeclarations };

/**
 * `lazy` expects a module with a `default` component, so the wrapper has that form too. The
 * heading is part of it and appears together with the section, not before.
 */
const withHeading = ({ default: Section }: SectionModule, name: string) => ({
  default: ({ appearance }: Pick<PreviewProps, 'appearance'>) => (
    <>
      <h1 className="orvelui--font_title1">{name}</h1>
      <Section appearance={appearance} />
    </>
  ),
});

/**
 * Created once, outside of `Preview`: calling `lazy` during a render would make a new component
 * type each time, and the section would lose its state.
 */
const lazySections = Object.fromEntries(
  Object.entries(sections).map(([name, load]) => [
    name,
    lazy(() => load().then((module) => withHeading(module, name))),
  ]),
);

/** Renders one section in one appearance, as the whole page of a preview iframe. */
export function Preview({ section, appearance }: PreviewProps) {
  const Section = lazySections[section];
  return (
    <main className="preview orvelui--font_text">
      <style>{declarations[appearance]()}</style>
      <ErrorNote>
        <Suspense>
          {Section ? <Section appearance={appearance} /> : `There is no section "${section}".`}
        </Suspense>
      </ErrorNote>
    </main>
  );
}
