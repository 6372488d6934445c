import type { Observable } from 'rxjs';
import type { CallApiService } from './CallApiService';

/** The part of `CallApiService` that the form store and the screens use. */
export class CallService {
  readonly url: Observable<string>;

  constructor(private readonly api: Pick<CallApiService, 'url' | 'fetch' | 'resetUrl' | 'callTo'>) {
    this.url = api.url;
  }

  fetch(): Observable<string> {
    return this.api.fetch();
  }

  reset(): void {
    this.api.resetUrl();
  }

  callTo(emails: readonly string[], roomUrl?: string | null): void {
    this.api.callTo(emails, roomUrl);
  }
}
