import { settings } from '../settings';

/** Builds the URLs of avatars; `size` is in pixels. */
export interface AttendeeAvatarUrl {
  getUrl(email: string, size?: number): string;
}

export class GlimmetAvatarUrl implements AttendeeAvatarUrl {
  getUrl(email: string, size = 40): string {
    const base = window.AVATAR_URL || settings.avatarUrl;
    return `${base}${encodeURIComponent(email)}&width=${size}px&height=${size}px`;
  }
}
