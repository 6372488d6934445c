import type { User } from '@quillon/calendar-api';
import { features as featureRegistry } from 'feature-registry';
import { type Observable, ReplaySubject } from 'rxjs';

/** Tells which parts of the client are switched on for the user. */
export class FeaturesService {
  /** The latest feature list, empty until the user's record is loaded. */
  list: readonly string[] = [];
  private readonly latest = new ReplaySubject<readonly string[]>(1);
  readonly features: Observable<readonly string[]> = this.latest;

  constructor(userService: { user: Observable<User> }) {
    userService.user.subscribe(({ features }) => {
      this.list = features;
      this.latest.next(features);
    });
  }

  /** Whether a feature is on. If the deployment sets `window.FEATURES`, that list overrides the user's own. */
  has(feature: string): boolean {
    const list = Array.isArray(window.FEATURES) ? window.FEATURES : this.list;
    return list.includes(feature) || featureRegistry.has(feature);
  }
}
