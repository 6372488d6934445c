import clsx from 'clsx';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import type { BaseProps } from '../../assets/baseProps';
import Hr from '../../Hr/Hr';
import { getCssWidth } from '../../helpers/getCssWidth';
import { isCSSvarsSupported, isEdge15 } from '../../helpers/supportCssVars';
import Paper from '../../Overlay/Paper';
import type { KitTheme } from '../../theme';
import { useTheme } from '../../theming/contexts';
import type { ClassOverrides } from '../../theming/styleTypes';
import { adjustHeightAndPosition } from './adjustHeightAndPosition';
import { useStyles } from './List.styles';
import ListItem from './ListItem';

/** Space below the focused item after scrolling to it, in px. */
const FOCUSED_ITEM_OFFSET = 5;
const BORDER_WIDTH = '1px';

export interface ListProps extends Pick<BaseProps, 'onClick' | 'testId'> {
  itemsJsx?: ReactNode;
  /** Shown at the top, above a separator. */
  pinnedItems?: ReactNode;
  footerContent?: ReactNode;
  onFooterClick?: () => void;
  /** Rendered instead of `footerContent`. */
  FooterComponent?: ReactNode;
  /** Keeps the list in the normal flow of the page. */
  pureList?: boolean;
  /** Aligns the list with the right edge of its control. */
  right?: boolean;
  minWidth?: number;
  maxWidth?: number;
  customMaxHeight?: number;
  customMinHeight?: number;
  forceTop?: boolean;
  forceBottom?: boolean;
  /** The list belongs to a small control. */
  small?: boolean;
  /** The item to scroll to when the list appears. */
  focused?: { focusedRef?: HTMLElement | null };
  /** The element to render the list into. */
  container?: Element | null;
  /** Makes the list a listbox with this id. */
  listboxId?: string;
  classes?: ClassOverrides;
}

function getControlHeight(theme: KitTheme, small: boolean | undefined, ruler: HTMLElement): number {
  if (!isCSSvarsSupported() || isEdge15()) return 41;
  const height = small ? '24px + 4px' : theme.sizeFieldHeight.compact.value;
  return getCssWidth({ element: ruler, widthCalc: `calc(${height} + ${BORDER_WIDTH})` }) || 0;
}

/** The list of a select's menu. It is positioned only once, when it is mounted. */
export default function List(props: ListProps) {
  const { pinnedItems, footerContent, FooterComponent, pureList, minWidth, maxWidth, container } = props;
  const theme = useTheme();
  const classes = useStyles(props);
  const list = useRef<HTMLDivElement>(null);
  const area = useRef<HTMLDivElement>(null);
  const ruler = useRef<HTMLDivElement>(null);

  // A list that moves to another container is mounted again there.
  useLayoutEffect(() => {
    const { style } = area.current!;
    const { top, height } = list.current!.getBoundingClientRect();
    const extraHeight = height - area.current!.getBoundingClientRect().height;
    const position = adjustHeightAndPosition({
      top,
      height,
      windowHeight: window.innerHeight,
      controlHeight: getControlHeight(theme, props.small, ruler.current!),
      maxHeight: props.customMaxHeight,
      minHeight: props.customMinHeight,
      forceTop: props.forceTop,
      forceBottom: props.forceBottom,
    });
    if (!pureList) list.current!.style.top = `${position.top}px`;
    if ('height' in position) style.height = `${position.height - extraHeight}px`;
    else style.maxHeight = `${position.maxHeight - extraHeight}px`;

    const item = props.focused?.focusedRef;
    if (item) {
      const end = item.offsetTop + item.offsetHeight + FOCUSED_ITEM_OFFSET;
      area.current!.scrollTop = end - area.current!.clientHeight;
    }
  }, [container]);

  const content = (
    <div
      ref={list}
      className={clsx(
        classes.list,
        !pureList && [classes.floating, props.right && classes.right, !maxWidth && classes.wide],
      )}
      data-test-id={props.testId}
      onClick={props.onClick}
      {...(props.listboxId && { role: 'listbox', id: props.listboxId })}
    >
      <Paper mode="dropdown">
        <div
          ref={area}
          className={classes.area}
          style={{ minWidth, maxWidth, overflowX: maxWidth ? 'hidden' : undefined }}
        >
          {pinnedItems && (
            <>
              <div className={classes.items}>{pinnedItems}</div>
              <Hr oversize={false} />
            </>
          )}
          <div className={classes.items}>{props.itemsJsx}</div>
        </div>
        {(footerContent || FooterComponent) && (
          <>
            <Hr oversize={false} />
            <div className={classes.items}>
              {FooterComponent || (
                <ListItem text={footerContent} testId="footer" onMouseDown={props.onFooterClick} />
              )}
            </div>
          </>
        )}
      </Paper>
      <div ref={ruler} className={classes.ruler} />
    </div>
  );
  return container ? createPortal(content, container) : content;
}
