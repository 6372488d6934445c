/*
 * Draws one row of a select's menu: a tick column, then the option's text or its own JSX. It holds
 * no state. Highlight, tick and disabled look follow from the props, and the root element passes
 * mouse events to the callbacks it was given.
 */
import done from '@tessaly/icons/src/quillon/status/done';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import type { BaseProps } from '../../assets/baseProps';
import { modsClassName } from '../../assets/modsClassName';
import Icon from '../../Icon/Icon';
import Text from '../../Text/Text';
import type { ClassOverrides } from '../../theming/styleTypes';
import type { OptionData } from '../SelectProps';
import { PADDING, useStyles } from './ListItem.styles';

export interface ListItemProps
  extends Pick<BaseProps, 'onClick' | 'onMouseDown'>,
    Pick<
      OptionData,
      'value' | 'testId' | 'unselectable' | 'autoheight' | 'indent' | 'itemJsx' | 'itemJsxMode'
    > {
  text?: ReactNode;
  checked?: boolean;
  focused?: boolean;
  disabled?: boolean;
  classes?: ClassOverrides;
}

/** An item of a select's menu, with room for a tick. */
export default function ListItem(props: ListItemProps) {
  // `indent` counts steps of 21px, the width of the tick column, so an indent of 2 gives a left
  // padding of 3 + 21 * 2 = 45px.
  const { text, value, testId, checked, disabled, indent = 0, itemJsx, itemJsxMode = 'option' } = props;
  const classes = useStyles(props);

  // Custom JSX replaces the whole content by default. In "embedded" mode it keeps the tick column,
  // and in any other mode it also gets the text wrapper, which cuts off long content.
  const isTickHidden = itemJsx && itemJsxMode === 'option';
  const isEmbedded = itemJsx && itemJsxMode === 'embedded';

  return (
    <div
      className={clsx(
        classes.item,
        modsClassName(classes, props, 'disabled', 'focused', 'autoheight', 'unselectable'),
      )}
      style={{ padding: `${PADDING}px 20px ${PADDING}px ${PADDING + 21 * indent}px` }}
      data-test-id={`select-value:${testId || value}`}
      data-test-disabled={disabled}
      onClick={props.onClick}
      onMouseDown={props.onMouseDown}
    >
      {!isTickHidden && <div className={classes.check}>{checked && <Icon icon={done} />}</div>}
      {isTickHidden || isEmbedded ? (
        itemJsx
      ) : (
        <div className={classes.text}>{itemJsx || <Text mode="control" text={text} />}</div>
      )}
    </div>
  );
}
