import { useEffect, useState } from 'react';

async function downloadSvg(url: string): Promise<string | undefined> {
  const response = await fetch(url);
  if (!response.ok || response.headers.get('content-type') !== 'image/svg+xml') return undefined;
  const markup = await response.text();
  const { sanitizeSvg } = await import('./sanitizeSvg');
  return sanitizeSvg(markup);
}

/** The markup of an SVG picture, safe to be put into the page; nothing until it is there, or when it is no such picture. */
export function useImageDownload(url?: string): string | undefined {
  const [image, setImage] = useState<string>();
  useEffect(() => {
    if (!url) return;
    let isWanted = true;
    downloadSvg(url).then(
      (markup) => {
        if (isWanted && markup) setImage(markup);
      },
      // A calendar can be chosen without its picture.
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [url]);
  return image;
}
