/*
 * Picks one of two empty states by a build option: suggestions for the whole range, or a plain
 * text for its first day.
 */
import type { DateRange } from '@quillon/calendar-api';
import { EmptyStateStub } from '../../../components/Agenda/EmptyState/EmptyStateStub';
import { EmptyStateWithSuggestions } from '../../../components/Agenda/EmptyState/EmptyStateWithSuggestions';
import { AGENDA_TEST_IDS } from '../../../helpers/testIds/agenda';
import { isCreateEventSuggestionsDisabledByBuild } from '../../../utils/buildOptions';
import styles from './AgendaPage.module.css';

/** Shown instead of a list without events. */
export default function EmptyAgenda({ from, to }: DateRange) {
  if (!isCreateEventSuggestionsDisabledByBuild()) {
    return <EmptyStateWithSuggestions from={from} to={to} testId={AGENDA_TEST_IDS.EMPTY_STATE} />;
  }
  // Wrapped in the class that `AgendaPage` gives to the list, whose place the stub takes. The
  // suggestions are returned without this wrapper.
  return (
    <div className={styles.agenda}>
      <EmptyStateStub
        date={from}
        text="В ближайшее время ничего не запланировано"
        testId={AGENDA_TEST_IDS.EMPTY_STUB}
        isTouch
      />
    </div>
  );
}
