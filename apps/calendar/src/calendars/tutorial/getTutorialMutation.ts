import { gql, TutorialState, type UID } from '@quillon/calendar-api';

type Variables = Record<string, string>;

/**
 * Builds one mutation that adds and removes public calendars and completes the tutorial, in this order. Uids are only
 * passed as variables, never in the text of the mutation.
 */
export function getTutorialMutation(subscribeUids: readonly UID[] = [], deleteUids: readonly UID[] = []) {
  const declarations = [
    '$tutorial: TutorialState!',
    ...subscribeUids.map((_uid, index) => `$subscribeUid${index}: UID!`),
    ...deleteUids.map((_uid, index) => `$deleteUid${index}: String!`),
  ];
  const fields = [
    ...subscribeUids.map(
      (_uid, index) =>
        `subscribeToPublicCalendar${index}: subscribeToPublicCalendar(uid: $subscribeUid${index}) { uid title }`,
    ),
    ...deleteUids.map((_uid, index) => `deleteCalendar${index}: deleteCalendar(uid: $deleteUid${index})`),
    'updateUser(update: { tutorial: $tutorial }) { tutorial }',
  ];
  return gql<Record<string, unknown>, Variables>(
    `mutation TutorialUpdate(${declarations.join(', ')}) {\n${fields.join('\n')}\n}`,
  );
}

/** Returns the variables of the mutation for the same calendars. */
export const getTutorialVariables = (
  subscribeUids: readonly UID[] = [],
  deleteUids: readonly UID[] = [],
): Variables => ({
  tutorial: TutorialState.COMPLETED,
  ...Object.fromEntries(subscribeUids.map((uid, index) => [`subscribeUid${index}`, uid])),
  ...Object.fromEntries(deleteUids.map((uid, index) => [`deleteUid${index}`, uid])),
});
