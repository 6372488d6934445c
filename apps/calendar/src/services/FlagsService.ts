import { ReplaySubject } from 'rxjs';
import type { EFlags } from '../common/flags/EFlags';
import type { LocalStorageService } from './LocalStorageService';

/** What the client remembers about its user on this device. */
export class FlagsService {
  list: readonly EFlags[] = [];
  /** Starts with the stored list, or null. */
  readonly flags = new ReplaySubject<readonly EFlags[] | null>(1);

  constructor(private readonly localStorageService: Pick<LocalStorageService, 'get' | 'set'>) {
    localStorageService.get('flags').subscribe((stored) => {
      const flags: EFlags[] | null = Array.isArray(stored) ? stored : null;
      this.list = flags ?? [];
      this.flags.next(flags);
    });
  }

  set(flag: EFlags): void {
    this.localStorageService.set('flags', [...this.list, flag]);
  }

  /** Tells the subscribers without storing anything. */
  setFlags(flags: readonly EFlags[]): void {
    this.flags.next(flags);
  }
}
