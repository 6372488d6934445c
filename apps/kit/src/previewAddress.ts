export const appearances = ['light', 'dark'] as const;

export type Appearance = (typeof appearances)[number];

export interface PreviewProps {
  section: string;
  appearance: Appearance;
}

/** The page shows itself in frames: each preview has a window of its own width and its own theme. */
export const getPreviewAddress = ({ section, appearance }: PreviewProps) =>
  `?${new URLSearchParams({ appearance, section })}`;

/** What the page's own address asks it to show; null when it is the whole kit page. */
export const readPreview = (search: string): PreviewProps | null => {
  const params = new URLSearchParams(search);
  const section = params.get('section');
  const appearance = appearances.find((name) => name === params.get('appearance'));
  return section && appearance ? { section, appearance } : null;
};
