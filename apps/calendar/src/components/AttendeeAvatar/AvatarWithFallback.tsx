import { Avatar } from '@quillon/korble';
import type { ComponentProps } from 'react';
import avatarFallback from '../pictures/avatar-fallback.svg';

/** A person's picture, or a plain one when there is none or it cannot be loaded. */
export const AvatarWithFallback = ({ image, ...props }: ComponentProps<typeof Avatar>) => (
  <Avatar {...props} image={image || avatarFallback} imageFallback={avatarFallback} />
);
