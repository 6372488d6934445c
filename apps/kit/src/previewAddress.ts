export const appearances = ['light', 'dark'] as const;

export type Appearance = (typeof appearances)[number];

export interface PreviewProps {
  section: string;
  appearance: Appearance;
}

/** URL of this page as a preview. Previews are iframes, so that each has its own viewport width and theme. */
export const getPreviewAddress = ({ section, appearance }: PreviewProps) =>
  `?${new URLSearchParams({ appearance, section })}`;

/** Reads the section and appearance to preview from the query string. Returns null if the page isn't a preview. */
export const readPreview = (search: string): PreviewProps | null => {
  const params = new URLSearchParams(search);
  const section = params.get('section');
  const appearance = appearances.find((name) => name === params.get('appearance'));
  return section && appearance ? { section, appearance } : null;
};
