import { TutorialState, type User } from '@quillon/calendar-api';

/** Placeholder until the user record is loaded. */
export const defaultUser: User = {
  email: '',
  name: '',
  workingDays: [],
  workingTime: { from: '', to: '' },
  timezone: { name: '', offset: 0 },
  tutorial: TutorialState.COMPLETED,
  features: [],
};
