import { useState } from 'react';

interface AvatarImageProps {
  image: string;
  imageFallback?: string;
  className: string;
}

/** An image that is hidden until it has loaded. If loading fails, the fallback replaces it permanently. */
export function AvatarImage({ image, imageFallback, className }: AvatarImageProps) {
  const [isFailed, setIsFailed] = useState(false);
  const [isLoaded, setIsLoaded] = useState(false);
  // A new element for the fallback: the old one may still be hidden or loading.
  if (isFailed) return <img key="fallback" className={className} src={imageFallback} alt="" />;
  return (
    <img
      key="image"
      className={className}
      src={image}
      alt=""
      style={{ visibility: isLoaded ? 'visible' : 'hidden' }}
      onLoad={() => setIsLoaded(true)}
      onError={() => setIsFailed(true)}
    />
  );
}
