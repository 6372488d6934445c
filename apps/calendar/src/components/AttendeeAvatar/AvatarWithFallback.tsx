import { Avatar } from '@quillon/korble';
import type { ComponentProps } from 'react';
import avatarFallback from '../pictures/avatar-fallback.svg';

/** A person's avatar, or a placeholder if there is none or it fails to load. */
export const AvatarWithFallback = ({ image, ...props }: ComponentProps<typeof Avatar>) => (
  <Avatar {...props} image={image || avatarFallback} imageFallback={avatarFallback} />
);
