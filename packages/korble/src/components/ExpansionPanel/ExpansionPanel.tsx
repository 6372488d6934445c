/*
 * Renders a card of rows and, unless it is manual, takes over the state of the items among them.
 * Each item is cloned with its own `unfolded` and `onToggle`, which makes it controlled. A click
 * on a header goes through that `onToggle` to a map of states by key, and a rerender then hands
 * the new states to the items.
 */
import closeBig from '@tessaly/icons/src/quillon/actions/close_big';
import clsx from 'clsx';
import {
  Children,
  cloneElement,
  isValidElement,
  type MouseEvent,
  type ReactElement,
  type ReactNode,
  useReducer,
  useState,
} from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { CrossButton } from '../common/CrossButton';
import { type AnyComponent, getInnermost } from '../decorators/decorators';
import Text from '../Text/Text';
import { useResponsive } from '../theming/contexts';
import type { ResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import ExpansionItem, { type ExpansionItemProps } from './ExpansionItem';
import { useStyles } from './ExpansionPanel.styles';

export interface ExpansionPanelProps extends BaseProps {
  /** A string is rendered as a heading. */
  header?: ReactNode;
  footer?: ReactNode;
  /** Shows a close button. */
  popup?: boolean;
  /**
   * The panel does not hide itself, so the caller has to do it here.
   */
  onCloseCrossClick?: (event: MouseEvent<HTMLElement>) => void;
  /** The rows. Overrides `children`. */
  items?: readonly ReactNode[];
  children?: ReactNode;
  /** Leaves the state of the items to the caller. Otherwise the panel manages it, and the items need keys. */
  manual?: boolean;
  /** Lets several items be unfolded at once. */
  multiple?: boolean;
  responsive?: ResponsiveMode;
  classes?: ClassOverrides;
}

/**
 * Compares the innermost component, so that a decorated item counts as an item too.
 */
const isItem = (row: ReactNode): row is ReactElement<ExpansionItemProps> =>
  isValidElement(row) &&
  typeof row.type !== 'string' &&
  getInnermost(row.type as AnyComponent) === ExpansionItem;

/** Returns the rows. Unless `manual` is set, manages their state. An item's own `unfolded` is its initial state. */
function useManagedRows({ items, children, manual, multiple }: ExpansionPanelProps): ReactNode {
  // Changed in place and kept as long as the panel is mounted. Entries are not removed, so an item
  // that goes away and returns with the same key gets its last state back.
  const [unfoldedByKey] = useState(() => new Map<string, boolean>());
  // React does not notice a change inside the map, so a counter triggers the render.
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const rows = items ?? children;
  // Has to come after the hooks, which must run in the same order when `manual` changes.
  if (manual) return rows;

  const toggle = (key: string, unfolded: boolean) => {
    // Opening "c" while "a" is unfolded first sets every known key to false, and the next line
    // sets "c" to true. Folding an item leaves the others alone.
    if (unfolded && !multiple) for (const other of unfoldedByKey.keys()) unfoldedByKey.set(other, false);
    unfoldedByKey.set(key, unfolded);
    rerender();
  };
  // Looks only at the direct rows. An item inside a fragment or another element is returned as it
  // is and keeps its own state.
  return Children.map(rows, (row) => {
    if (!isItem(row)) return row;
    const { key } = row;
    // Without keys, such items would share a single entry in the map.
    if (key === null) {
      throw new Error(
        'You must specify the key property of ExpansionItem to use the ExpansionPanel in automatic mode.',
      );
    }
    // Read once per key. A later change of the item's own `unfolded` has no effect.
    if (!unfoldedByKey.has(key)) unfoldedByKey.set(key, Boolean(row.props.unfolded));
    return cloneElement(row, {
      unfolded: unfoldedByKey.get(key),
      // Replaces the item's own `onToggle`, which is therefore not called in this mode.
      onToggle: (unfolded: boolean) => toggle(key, unfolded),
    });
  });
}

/** A card with expandable rows. */
export default function ExpansionPanel(props: ExpansionPanelProps) {
  const { header, footer } = props;
  const classes = useStyles(props);
  const contextMode = useResponsive();
  const rows = useManagedRows(props);
  const viewportClass = createViewportClasses({ classes, responsive: props.responsive ?? contextMode });
  return (
    <div {...baseProps(props)} className={clsx(classes.panel, viewportClass)}>
      {header && (
        <div className={classes.header} data-test-id="expansion-panel-header">
          {typeof header === 'string' ? <Text mode="h1" text={header} /> : header}
        </div>
      )}
      {rows}
      {footer && (
        <div className={classes.footer} data-test-id="expansion-panel-footer">
          {footer}
        </div>
      )}
      {props.popup && (
        <CrossButton
          className={classes.cross}
          testId="expansion-panel-cross"
          icon={closeBig}
          onClick={props.onCloseCrossClick}
        />
      )}
    </div>
  );
}
