import { TutorialState, type User } from '@quillon/calendar-api';

/** What screens see while no user record is loaded. */
export const defaultUser: User = {
  email: '',
  name: '',
  workingDays: [],
  workingTime: { from: '', to: '' },
  timezone: { name: '', offset: 0 },
  tutorial: TutorialState.COMPLETED,
  features: [],
};
