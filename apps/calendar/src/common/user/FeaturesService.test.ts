/*
 * Pushes user records through a `Subject` and notes, at each emission, the emitted list and the
 * answers of `has`.
 */
import type { User } from '@quillon/calendar-api';
import { Subject } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { defaultUser } from './defaultUser';
import { FeaturesService } from './FeaturesService';

test("`window.FEATURES` overrides the user's own feature list", () => {
  vi.stubGlobal('window', {});
  const user = new Subject<User>();
  const service = new FeaturesService({ user });
  const lists: unknown[] = [];
  service.features.subscribe((list) => lists.push([list, service.has('call'), service.has('new-web')]));
  user.next({ ...defaultUser, features: ['call'] });
  // `has` reads this global at call time, while the emitted list stays the user's own: 'call'
  // turns off although it is still emitted.
  window.FEATURES = ['new-web'];
  user.next({ ...defaultUser, features: ['call'] });
  expect(lists).toEqual([
    [['call'], true, false],
    [['call'], false, true],
  ]);
  vi.unstubAllGlobals();
});
