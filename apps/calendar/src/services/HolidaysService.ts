import type { ApolloClient } from '@apollo/client';
import { type Holiday, HolidaysQuery } from '@quillon/calendar-api';
import { lightFormat } from 'date-fns';
import { ReplaySubject } from 'rxjs';

const toDateText = (date: Date): string => lightFormat(date, 'yyyy-MM-dd');

/** Days off and special working days. */
export class HolidaysService {
  /** The latest list. */
  readonly holidays = new ReplaySubject<Holiday[]>(1);

  constructor(private readonly client: ApolloClient) {}

  /** Without dates: from the start of this year to the end of next January. */
  async fetch(
    from = new Date(new Date().getFullYear(), 0, 1),
    to = new Date(from.getFullYear() + 1, 0, 31),
  ): Promise<void> {
    const { data } = await this.client.query({
      query: HolidaysQuery,
      variables: { from: toDateText(from), to: toDateText(to) },
    });
    this.holidays.next(data!.holidays);
  }
}
