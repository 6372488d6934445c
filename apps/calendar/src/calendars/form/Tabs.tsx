/*
 * Shows a row of title buttons and, below it, the content of the active tab. The active tab is
 * held by useSelect, and a click on a title passes its index there.
 */
import { Text } from '@quillon/korble';
import type { ReactNode } from 'react';
import { useSelect } from '../../components/controls/useSelect';
import styles from './Tabs.module.css';

interface TabsProps {
  /**
   * The titles also serve as React keys, so they must differ within one set of tabs.
   */
  tabs: readonly { title: string; content: ReactNode }[];
  initialActiveTabIndex?: number;
}

export function Tabs({ tabs, initialActiveTabIndex = 0 }: TabsProps) {
  const { optionsWithActive, activeOption, setActiveOption } = useSelect({
    options: tabs,
    initialActiveOptionIndex: initialActiveTabIndex,
  });
  // Without an active tab, as with an empty list, there is no content to show.
  if (!activeOption) return null;
  return (
    <div>
      <div className={styles.titles}>
        {optionsWithActive.map(({ option: { title }, active }, index) => (
          <button
            key={title}
            type="button"
            className={styles.title}
            aria-pressed={active}
            // With a single tab, there is nothing to choose.
            disabled={tabs.length === 1}
            onClick={() => setActiveOption(index)}
          >
            <Text mode="h5" secondary={!active} text={title} />
          </button>
        ))}
      </div>
      {activeOption.option.content}
    </div>
  );
}
