import { useEffect, useState } from 'react';

async function downloadSvg(url: string): Promise<string | undefined> {
  const response = await fetch(url);
  if (!response.ok || response.headers.get('content-type') !== 'image/svg+xml') return undefined;
  const markup = await response.text();
  const { sanitizeSvg } = await import('./sanitizeSvg');
  return sanitizeSvg(markup);
}

/** Returns the sanitized markup of an SVG image. Undefined until it has loaded, and if it isn't an SVG image. */
export function useImageDownload(url?: string): string | undefined {
  const [image, setImage] = useState<string>();
  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    downloadSvg(url).then(
      (markup) => {
        if (isCurrent && markup) setImage(markup);
      },
      // A calendar can be selected without its icon.
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [url]);
  return image;
}
