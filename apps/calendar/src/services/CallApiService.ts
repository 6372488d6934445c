import { isAxiosError } from 'axios';
import { catchError, defer, map, Subject, tap, throwError } from 'rxjs';
import type { Logger } from '../common/logger/Logger';
import type { OAuthService, TokenErrorTest } from '../common/oauth/types';
import { CALLS_PREFIX, EApiZorvans } from '../common/transport/zorvans';
import { settings } from '../settings';

const CALLS_CALL_TO_URL = `${settings.callsUrl}/call/`;
const ROOM_URL = `${settings.callsUrl}/room/`;

const getField = (body: unknown, name: string): string | undefined => {
  const value: unknown = Object(body)[name];
  return typeof value === 'string' && value ? value : undefined;
};

/** Makes call rooms and opens calls. */
export class CallApiService {
  /** Each new room's link; the empty text after a failure or a reset. Nothing is kept for late subscribers. */
  readonly url = new Subject<string>();

  constructor(
    private readonly oauthApiService: Pick<OAuthService, 'request'>,
    private readonly logger: Pick<Logger, 'send' | 'sendImmediately'>,
  ) {}

  static isCallsQuillonRoomUrl(text: string): boolean {
    return text.startsWith(ROOM_URL) && /^[a-z\d-]+$/.test(text.slice(ROOM_URL.length));
  }

  isTokenError: TokenErrorTest = ({ error }) => error?.response?.status === 401;

  /** Asks for a new room and counts how that ended. */
  async getCall() {
    try {
      const response = await this.oauthApiService.request({
        endpoint: 'calls/api/v1/room',
        method: 'POST',
        apiPrefix: CALLS_PREFIX,
        isTokenError: this.isTokenError,
      });
      this.logger.send([CALLS_PREFIX, EApiZorvans.RESPONSE_TYPE, 'ok']);
      return response;
    } catch (error) {
      const type = isAxiosError(error) && getField(error.response?.data, 'type');
      if (type) this.logger.sendImmediately([CALLS_PREFIX, EApiZorvans.RESPONSE_TYPE, type]);
      throw error;
    }
  }

  /** A stream with the link of a new room. */
  fetch() {
    return defer(() => this.getCall()).pipe(
      map(({ data }) => {
        const url = getField(data, 'url');
        if (!url) throw new Error('The answer holds no room link');
        return url;
      }),
      tap((url) => this.url.next(url)),
      catchError((error: unknown) => {
        this.url.next('');
        return throwError(() => error);
      }),
    );
  }

  resetUrl(): void {
    this.url.next('');
  }

  /** Opens a call to these people, in the given room when it is one of ours, else in a new one. */
  callTo(emails: readonly string[], roomUrl?: string | null): void {
    if (!emails.length) return;
    const target = roomUrl && CallApiService.isCallsQuillonRoomUrl(roomUrl) ? roomUrl : CALLS_CALL_TO_URL;
    const query = `to=${emails.map(encodeURIComponent).join(',')}`;
    window.open(`${target}?${query}`, '_blank', 'noopener=true, noreferrer=true');
  }
}
