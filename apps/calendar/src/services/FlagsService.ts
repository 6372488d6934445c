import { type Observable, ReplaySubject } from 'rxjs';
import type { EFlags } from './EFlags';
import type { LocalStorageService } from './LocalStorageService';

/** What the client remembers about its user on this device. */
export class FlagsService {
  list: readonly EFlags[] = [];
  private readonly latest = new ReplaySubject<readonly EFlags[] | null>(1);
  /** Starts with the stored list, or null. */
  readonly flags: Observable<readonly EFlags[] | null> = this.latest;

  constructor(private readonly localStorageService: Pick<LocalStorageService, 'get' | 'set'>) {
    localStorageService.get('flags').subscribe((stored) => {
      const flags: EFlags[] | null = Array.isArray(stored) ? stored : null;
      this.list = flags ?? [];
      this.latest.next(flags);
    });
  }

  set(flag: EFlags): void {
    this.localStorageService.set('flags', [...this.list, flag]);
  }

  /** Tells the subscribers without storing anything. */
  setFlags(flags: readonly EFlags[]): void {
    this.latest.next(flags);
  }
}
