/*
 * Maps the name of each section to a function that imports its module, so that no section is
 * loaded before that function is called.
 */
import type { ComponentType } from 'react';
import type { Appearance } from './previewAddress';

export interface SectionModule {
  default: ComponentType<{ appearance: Appearance }>;
}

type Sections = Record<string, () => Promise<SectionModule>>;

export const tokenSections: Sections = {
  Colors: () => import('./tokens/Colors'),
  Sizes: () => import('./tokens/Sizes'),
  Fonts: () => import('./tokens/Fonts'),
  'Other tokens': () => import('./tokens/OtherTokens'),
};

/**
 * Without the `eager` option, the glob yields import functions by path.
 */
const demos = import.meta.glob<SectionModule>('../../../packages/korble/src/**/*.demo.tsx');

/**
 * Cuts off the directories and the suffix: a path that ends in `/forms/Field.demo.tsx` becomes
 * `Field`.
 */
const getName = (path: string) => path.replace(/^.*\/|\.demo\.tsx$/g, '');

/** The demos that are next to the kit's components, by component name. */
export const componentSections: Sections = Object.fromEntries(
  Object.entries(demos)
    .map(([path, load]) => [getName(path), load] as const)
    .sort(([a], [b]) => a.localeCompare(b)),
);

/**
 * The token sections come first, which makes `Colors` the default in the shell. Names must be
 * unique across both groups, as a component would replace a token section of the same name.
 */
export const sections: Sections = { ...tokenSections, ...componentSections };
