import { type Observable, ReplaySubject } from 'rxjs';
import type { EFlags } from './EFlags';
import type { LocalStorageService } from './LocalStorageService';

/** Stores flags about the user on this device. */
export class FlagsService {
  list: readonly EFlags[] = [];
  private readonly latest = new ReplaySubject<readonly EFlags[] | null>(1);
  /** Emits the stored list first, or null if there is none. */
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

  /** Emits the flags without storing them. */
  setFlags(flags: readonly EFlags[]): void {
    this.latest.next(flags);
  }
}
