import { useFormRecurrenceEffect } from './useFormRecurrenceEffect';
import { useFormRemindersEffect } from './useFormRemindersEffect';

/** Keeps fields of the form in step with others that they depend on. */
export function useFormFieldSyncEffects(options: Parameters<typeof useFormRemindersEffect>[0]) {
  useFormRemindersEffect(options);
  useFormRecurrenceEffect(options);
}
