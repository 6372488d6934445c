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

/** Creates call rooms and opens calls. */
export class CallApiService {
  /** Emits the link of each new room, and an empty string after a failure or a reset. Doesn't replay past values. */
  readonly url = new Subject<string>();

  constructor(
    private readonly oauthApiService: Pick<OAuthService, 'request'>,
    private readonly logger: Pick<Logger, 'send' | 'sendImmediately'>,
  ) {}

  static isCallsQuillonRoomUrl(text: string): boolean {
    return text.startsWith(ROOM_URL) && /^[a-z\d-]+$/.test(text.slice(ROOM_URL.length));
  }

  isTokenError: TokenErrorTest = ({ error }) => error?.response?.status === 401;

  /** Requests a new room and counts the outcome. */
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

  /** Creates a room and emits its link. */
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

  /** Calls these people in the given room if it belongs to our call service, otherwise in a new one. */
  callTo(emails: readonly string[], roomUrl?: string | null): void {
    if (!emails.length) return;
    const target = roomUrl && CallApiService.isCallsQuillonRoomUrl(roomUrl) ? roomUrl : CALLS_CALL_TO_URL;
    const query = `to=${emails.map(encodeURIComponent).join(',')}`;
    window.open(`${target}?${query}`, '_blank', 'noopener=true, noreferrer=true');
  }
}
