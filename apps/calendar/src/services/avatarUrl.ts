import type { OAuthService } from '../common/oauth/types';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../helpers/avatarUrl';
import { settings } from '../settings';
import { isKonvoAvatarsEnabled } from '../utils/buildOptions';

/** The avatar sizes that the messenger provides, in pixels. */
const KONVO_SIZES = [64, 128, 256, 1024];

export const toKonvoAvatarSize = (size: number): number => (KONVO_SIZES.includes(size) ? size : 64);

/** Builds the URLs of the messenger's avatars, which are empty until its session is known. */
export class KonvoAvatarUrl implements AttendeeAvatarUrl {
  constructor(private readonly oauthApiService: Pick<OAuthService, 'accessToken'>) {}

  getUrl(email: string, size = 64): string {
    const { accessToken } = this.oauthApiService;
    if (!accessToken) return '';
    const base = window.KONVO_AVATAR_URL || settings.konvoAvatarUrl;
    const [target, session] = [email, accessToken].map(encodeURIComponent);
    return `${base}/files/avatar/get?targetSn=${target}&plovrek=${session}&size=${toKonvoAvatarSize(size)}`;
  }
}

export const createAttendeeAvatarUrl = (
  oauthApiService: Pick<OAuthService, 'accessToken'>,
): AttendeeAvatarUrl =>
  isKonvoAvatarsEnabled() ? new KonvoAvatarUrl(oauthApiService) : new GlimmetAvatarUrl();
