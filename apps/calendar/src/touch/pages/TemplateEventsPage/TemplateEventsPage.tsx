import { addYears, isValid, startOfDay, startOfToday } from 'date-fns';
import { useMemo } from 'react';
import { EmptyStateSuggestions } from '../../../components/Agenda/EmptyState/EmptyStateSuggestions';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { templateEventsBridgeRoute } from '../../../helpers/routes';
import { useOpenCreateEventForm } from '../../../hooks/useOpenCreateEventForm';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useClosePopupOnBack } from '../../../hooks/useStepBack';
import { useHideSpinner } from '../useHideSpinner';

interface TemplateEventsPageProps {
  /** `date`: the day from which dates are suggested, in epoch milliseconds. Today if invalid. */
  params: { date: string };
}

function getDay(time: number): Date {
  const day = startOfDay(time);
  // Templates suggest later days, which must be valid dates, too.
  return isValid(addYears(day, 1)) ? day : startOfToday();
}

/** All event templates. The host shows this page in a popup. */
export default function TemplateEventsPage({ params }: TemplateEventsPageProps) {
  const selectedDate = useMemo(() => getDay(Number(params.date)), [params.date]);
  const { openCreateEventForm } = useOpenCreateEventForm({ fromPopup: true });
  useRouteChanged(templateEventsBridgeRoute);
  useHideSpinner();
  useClosePopupOnBack();

  return (
    <FullHeightContainer>
      <EmptyStateSuggestions
        selectedDate={selectedDate}
        source="templates"
        onCreateEvent={openCreateEventForm}
      />
    </FullHeightContainer>
  );
}
