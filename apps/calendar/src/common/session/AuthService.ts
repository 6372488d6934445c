import type { Jsonp } from './jsonp';

/** Refreshes the session cookie. Every call sends a separate request. */
export class AuthService {
  constructor(
    private readonly jsonp: Jsonp,
    private readonly sdcPath: string,
    private readonly sdcTimeout: number,
  ) {}

  /** Rejects when the request fails or takes too long. */
  getSdc(): Promise<unknown> {
    return this.jsonp(this.sdcPath, { callbackParam: 'JSONP_call', timeout: this.sdcTimeout });
  }
}
