import clsx from 'clsx';
import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { functionalProp } from '../assets/baseProps';
import { buttonRole } from '../assets/pressOnKey';
import Overlay, { type OverlayProps, type OverlayRef } from '../Overlay/Overlay';
import type { ClassOverrides } from '../theming/styleTypes';
import View, { type ViewProps } from '../View/View';
import { useStyles } from './Dropdown.styles';
import { useExpandState } from './useExpandState';

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex], [contenteditable]';

export interface DropdownProps
  extends Omit<ViewProps, 'children' | 'className' | 'onClickSelf' | 'onClickOutside'>,
    Pick<OverlayProps, 'placement' | 'reservePlacement' | 'autoOverflow' | 'customScroll' | 'customXY'> {
  /** If boolean, the dropdown is controlled. Otherwise it manages its own state. */
  open?: boolean | null;
  /** Called with the requested state. Without `open`, also called on clicks outside while the panel is closed. */
  onChangeExpandState?: (isOpen: boolean) => void;
  children?: ReactNode | ((isOpen: boolean) => ReactNode);
  overlay?: ReactNode | ((options: { closeOverlay: () => void }) => ReactNode);
  /** "text" is for text fields: the area is a block with a text cursor. */
  mode?: 'normal' | 'text';
  /** An element to render the panel into. If it is outside the dropdown, a click in the panel counts as outside. */
  overlayContainer?: Element | null;
  /** Leaves out the panel's padding. */
  pureOverlay?: boolean;
  minOverlayHeight?: number;
  alwaysAdjustOverlay?: boolean;
  overlayRef?: OverlayRef;
  classes?: ClassOverrides;
}

/** An area that opens a panel when it is clicked. */
export default function Dropdown(props: DropdownProps) {
  const classes = useStyles(props);
  const { isOpen, isControlled, toggle, hide } = useExpandState(props);
  const [area, setArea] = useState<HTMLDivElement | null>(null);
  const panel = useRef<HTMLDivElement>(null);
  const [isAreaButton, setIsAreaButton] = useState(false);
  const textClass = props.mode === 'text' && classes.textMixin;

  // If the content isn't focusable, the area itself acts as the button.
  useLayoutEffect(() => setIsAreaButton(area !== null && !area.querySelector(FOCUSABLE)));

  const close = () => {
    // Keeps the focus from being lost with the panel. Not if controlled, because the panel may stay open.
    if (!isControlled && panel.current?.contains(document.activeElement)) {
      (area!.querySelector<HTMLElement>(FOCUSABLE) ?? area!).focus();
    }
    hide();
  };

  const closeOnEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isOpen || isControlled) return;
    // A popup around the dropdown stays open.
    event.stopPropagation();
    close();
  };

  return (
    <View {...props} className={clsx(classes.dropdown, textClass)} onClickSelf={close} onClickOutside={close}>
      <div
        ref={setArea}
        className={clsx(classes.underlay, textClass)}
        onClick={toggle}
        onKeyDownCapture={closeOnEscape}
        {...(isAreaButton && buttonRole({ 'aria-expanded': isOpen }))}
      >
        {functionalProp(props.children, isOpen)}
      </div>
      {isOpen && (
        <Overlay
          mode="dropdown"
          underlayElement={area}
          container={props.overlayContainer}
          placement={props.placement}
          reservePlacement={props.reservePlacement}
          customXY={props.customXY}
          autoOverflow={props.autoOverflow}
          minHeight={props.minOverlayHeight}
          alwaysAdjust={props.alwaysAdjustOverlay}
          customScroll={props.customScroll}
          forwardRef={props.overlayRef}
        >
          <div
            ref={panel}
            className={props.pureOverlay ? undefined : classes.overlayContent}
            onKeyDown={closeOnEscape}
          >
            {functionalProp(props.overlay, { closeOverlay: close })}
          </div>
        </Overlay>
      )}
    </View>
  );
}
