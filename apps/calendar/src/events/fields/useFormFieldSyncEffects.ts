import { useFormRecurrenceEffect } from './useFormRecurrenceEffect';
import { useFormRemindersEffect } from './useFormRemindersEffect';

/** Updates form fields when other fields change that they depend on. */
export function useFormFieldSyncEffects(options: Parameters<typeof useFormRemindersEffect>[0]) {
  useFormRemindersEffect(options);
  useFormRecurrenceEffect(options);
}
