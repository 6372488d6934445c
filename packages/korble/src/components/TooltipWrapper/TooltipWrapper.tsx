import { type ReactNode, useState } from 'react';
import { functionalProp } from '../assets/baseProps';
import HiddenResponsive, { type HiddenResponsiveProps } from '../HiddenResponsive/HiddenResponsive';
import Margin from '../Margin/Margin';
import Tooltip from '../Tooltip/Tooltip';

interface FocusHandlers {
  onFocus: () => void;
  onBlur: () => void;
}

export interface TooltipWrapperProps extends Partial<FocusHandlers> {
  tooltip?: ReactNode;
  /** If set, shows or hides the hint regardless of the focus. */
  showTooltip?: boolean | null;
  /** The control; a function gets the handlers that the control must call. */
  children?: ReactNode | ((handlers: FocusHandlers) => ReactNode);
  testId?: string;
  responsive?: HiddenResponsiveProps['responsive'];
  /** Starts as if the control had the focus. */
  dangerFocus?: boolean;
}

/** A hint for a focused control: on desktop a bubble next to it, on touch screens a text below it that stays. */
export default function TooltipWrapper(props: TooltipWrapperProps) {
  const { tooltip, showTooltip, testId, dangerFocus = false } = props;
  const [isFocused, setIsFocused] = useState(dangerFocus);
  const [wasFocused, setWasFocused] = useState(dangerFocus);
  const hasTooltip = tooltip !== undefined && tooltip !== null;
  const isTextShown = hasTooltip && (showTooltip ?? wasFocused);

  const handlers: FocusHandlers = {
    onFocus: () => {
      props.onFocus?.();
      setIsFocused(true);
      setWasFocused(true);
    },
    onBlur: () => {
      props.onBlur?.();
      setIsFocused(false);
    },
  };

  return (
    <>
      <Tooltip
        testId={testId && `${testId}__tooltip-wrapper`}
        visible={hasTooltip && (showTooltip ?? isFocused)}
        arrow
        placement="right"
        reservePlacement="bottom"
        overlay={tooltip}
        onlyDesktop
      >
        {functionalProp(props.children, handlers)}
      </Tooltip>
      <HiddenResponsive type="desktop" responsive={props.responsive}>
        {isTextShown && <Margin mobile={12} desktop={0} />}
        <div data-test-id="mobile-tooltip" style={{ display: isTextShown ? undefined : 'none' }}>
          {tooltip}
        </div>
      </HiddenResponsive>
    </>
  );
}
