/*
 * Shows a horizontal strip with a tile for a blank event, up to three templates and a tile that
 * leads to the rest. Each tile sits in an `IntersectionWrapper`, which sends its visibility
 * counter once per mount. Clicks send a counter and then call the parent: the blank tile and the
 * two "show all" buttons do so here, while `CreateEventSuggestion` does it for the templates. The
 * parent decides what opening a form or the full list means.
 */
import { Text } from '@quillon/korble';
import clsx from 'clsx';
import { useContext } from 'react';
import { CreateEventSource } from '../../../helpers/deepLinks';
import { createEventActions } from '../../../helpers/suggestions/createEventActions';
import { AGENDA_TEST_IDS } from '../../../helpers/testIds/agenda';
import { useVantrel } from '../../../hooks/useVantrel';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { getPlatform } from '../../../utils/source';
import { useEffectEveryOnce } from '../../../utils/useEffectEveryOnce';
import { CustomScrollbar } from '../../formFields/CustomScrollbar';
import { AgendaBlock } from '../AgendaBlock';
import { AgendaBlockHeader } from '../AgendaBlockHeader';
import { CreateEventSuggestion, type SuggestionsSource } from '../EmptyState/CreateEventSuggestion';
import { useVisibilityState } from '../EmptyState/useVisibilityState';
import styles from './CreateEventSuggestions.module.css';
import { CreateEventTile } from './CreateEventTile';
import { IntersectionWrapper } from './IntersectionWrapper';
import { MoreTemplatesTile } from './MoreTemplatesTile';

export interface CreateEventSuggestionsProps {
  isTouch?: boolean;
  /** The first day of the agenda. Templates suggest dates relative to it. */
  selectedDate: Date;
  /**
   * Goes into the counters, and also makes the template tiles open the form with fewer fields.
   */
  source: SuggestionsSource;
  /** Called with the initial values of the creation form. */
  onCreateEvent?: (payload: object) => void;
  /** Called when the user wants to see all templates. */
  onShowCreateEventSuggestions?: (date: Date) => void;
}

/** A tile counts as seen when this fraction of it is visible. */
const VISIBLE_PART = 0.1;

/** A horizontal strip of event templates, for users with few events of their own. */
export default function CreateEventSuggestions({
  isTouch,
  selectedDate,
  source,
  onCreateEvent,
  onShowCreateEventSuggestions,
}: CreateEventSuggestionsProps) {
  const logger = useVantrel();
  const { appearance } = useContext(ThemeManagerContext);
  // The hook re-renders the strip when the page is hidden or shown again, so the effect below gets
  // the current value.
  const isVisible = useVisibilityState() === 'visible';
  // Shared by the counters and by the metric in the creation payload, so both carry the same
  // source.
  const params = { i: source };
  const count = (name: string) => logger.send(name, params);
  useEffectEveryOnce(() => count('onbrd_sgsts_shown'), [isVisible]);

  // Sends no title, dates or `hiddenFields`, unlike the templates. The metric label travels in the
  // payload, separate from the click counter sent here.
  const createEvent = () => {
    count('onbrd_create_btn_clk');
    onCreateEvent?.({
      createSource: CreateEventSource.onboarding,
      createContent: `${getPlatform()}_onboarding`,
      metric: { label: 'onbrd_create_event', params },
    });
  };
  // Returns a handler, so it is called during render with the counter's name. The header button
  // and the last tile do the same thing, and only this name tells them apart:
  // `onbrd_templates_btn_clk` or `onbrd_more_btn_clk`.
  const showAll = (button: string) => () => {
    count(button);
    onShowCreateEventSuggestions?.(selectedDate);
  };

  return (
    <AgendaBlock isTouch={isTouch}>
      <AgendaBlockHeader
        buttonText="Все шаблоны"
        buttonTestId={AGENDA_TEST_IDS.TEMPLATES_BUTTON}
        onButtonClick={showAll('onbrd_templates_btn_clk')}
        isTouch={isTouch}
      >
        <Text mode="h3">Создайте событие</Text>
      </AgendaBlockHeader>
      <CustomScrollbar className={styles.strip} noScrollY noScrollbar>
        <div className={clsx(styles.tiles, isTouch && styles.touch)}>
          <IntersectionWrapper threshold={VISIBLE_PART} onVisibleOnce={() => count('onbrd_create_btn_vsbl')}>
            <CreateEventTile theme={appearance} onClick={createEvent} />
          </IntersectionWrapper>
          {createEventActions.slice(0, 3).map((action) => (
            <IntersectionWrapper
              key={action.id}
              className={styles.template}
              threshold={VISIBLE_PART}
              onVisibleOnce={() => count(`onbrd_sgst_vsbl_${action.id}`)}
            >
              <CreateEventSuggestion
                {...action}
                selectedDate={selectedDate}
                onCreateEvent={onCreateEvent}
                theme={appearance}
                source={source}
                className={styles.tile}
              />
            </IntersectionWrapper>
          ))}
          <IntersectionWrapper threshold={VISIBLE_PART} onVisibleOnce={() => count('onbrd_more_btn_vsbl')}>
            <MoreTemplatesTile theme={appearance} onClick={showAll('onbrd_more_btn_clk')} />
          </IntersectionWrapper>
        </div>
      </CustomScrollbar>
    </AgendaBlock>
  );
}
