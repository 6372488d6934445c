import { format } from 'date-fns';
import { ru } from 'date-fns/locale';

/** "чт, 7 мая" */
export const formatDatePickerInput = (date: Date): string => format(date, 'EEEEEE, d MMM', { locale: ru });
