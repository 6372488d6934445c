import type { Person } from '@quillon/calendar-api';
import { capitalize } from 'es-toolkit';
import { getNameOrEmailEllipsis } from '../../helpers/getNameOrEmailEllipsis';
import { join } from '../../utils/join';
import { ApolloErrorText } from '../ApolloErrorText';
import {
  ADD_ATTENDEE_EDIT_ERROR_MESSAGE,
  type CalendarError,
  CREATE_CALENDAR_ATTENDEES_ERROR,
} from './calendarErrors';

const MAX_NAME_LENGTH = 32;
const MAX_NAMES = 5;

type Failure = Pick<CalendarError, 'message' | 'extraInfo'>;

interface ErrorData {
  errorText: string;
  /** Whether a retry can help. */
  allowRetry: boolean;
}

/** Names the people who do not use the calendar; empty when there are none. */
export function getAttendeesNotExistsErrorText(members: readonly Person[] = []): string {
  if (!members.length) return '';
  const names = members.map(({ name, email }) => getNameOrEmailEllipsis(name, email, MAX_NAME_LENGTH));
  const verb = members.length === 1 ? 'пользуется' : 'пользуются';
  return `${capitalize(join(names, MAX_NAMES))} пока не ${verb} Календарем Quillon`;
}

abstract class CalendarErrorText extends ApolloErrorText {
  protected readonly defaultMessage = 'Не смогли сохранить календарь';

  /** Whether only some of the members are missing. Of several errors, the message starts with the first. */
  protected isMemberFailure(message: string): boolean {
    return message.startsWith(ADD_ATTENDEE_EDIT_ERROR_MESSAGE);
  }

  getErrorData(error?: Failure | null): ErrorData {
    const membersText =
      error && this.isMemberFailure(error.message)
        ? getAttendeesNotExistsErrorText(error.extraInfo?.failedToAdd)
        : '';
    return { errorText: membersText || this.message(error), allowRetry: !membersText };
  }
}

class CreateCalendarErrorText extends CalendarErrorText {
  protected readonly netWorkMessage = 'Подключитесь к интернету, чтобы создать календарь';

  protected override isMemberFailure(message: string): boolean {
    // If the calendar was created without a response, a retry updates it, and fails with the message of an update.
    return message === CREATE_CALENDAR_ATTENDEES_ERROR || super.isMemberFailure(message);
  }
}

class EditCalendarErrorText extends CalendarErrorText {
  protected readonly netWorkMessage = 'Подключитесь к интернету, чтобы сохранить календарь';
}

export const createCalendarErrorText = new CreateCalendarErrorText();
export const editCalendarErrorText = new EditCalendarErrorText();
