import { Icon, type IconTree } from '@quillon/korble';
import { useState } from 'react';

/** A picture, or an icon when it can't be loaded. */
export function ImgWithFallbackIcon({ src, icon }: { src: string; icon: IconTree }) {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return <Icon icon={icon} />;
  return <img src={src} alt="" onError={() => setHasFailed(true)} />;
}
