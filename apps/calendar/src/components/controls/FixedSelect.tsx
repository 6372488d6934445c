/*
 * Wraps the library's select in two variants, between which `FixedSelect` chooses. The native one
 * adds a blank placeholder for unknown values. The other has the menu rendered into a container of
 * its own, which it places over the select: the size is measured once after mounting, the position
 * at each opening. Opening and closing also go through `useHandleScrollChange`, so that a
 * surrounding form can stop scrolling while the menu is open.
 */
import { type OptionData, Select, type SelectProps } from '@quillon/korble';
import clsx from 'clsx';
import {
  type MouseEvent,
  type MouseEventHandler,
  type RefObject,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './FixedSelect.module.css';
import { type HandleScrollChange, useHandleScrollChange } from './useHandleScrollChange';

type Options = readonly (string | OptionData)[];

export interface FixedSelectProps extends SelectProps {
  /** Renders a native select, for which phones show their own picker. */
  useNativeSelect?: boolean;
  className?: string;
  containerTestId?: string;
  optionsTestId?: string;
  /** The element that the menu is positioned relative to. */
  containerRef?: RefObject<HTMLElement | null>;
  /** Positions the menu relative to the window, not to `containerRef`. */
  isStaticRender?: boolean;
  handleScrollChange?: HandleScrollChange;
  onContainerClick?: MouseEventHandler<HTMLDivElement>;
  /** Called when the menu opens. */
  onMenuOpen?: () => void;
  /** "large" adds padding to the options. */
  optionsStyle?: 'default' | 'large';
  menuContainerClassname?: string;
}

const NO_OPTIONS: Options = [];
/**
 * A no-break space, so that the placeholder looks blank without being an empty string.
 */
const NO_TEXT = '\u00a0';

/**
 * Wraps the text in an element that can be padded. A plain string serves as both value and text.
 */
function toLargeOption(entry: string | OptionData): OptionData {
  const option: OptionData = typeof entry === 'string' ? { value: entry, text: entry } : entry;
  const itemJsx = (
    <div className={styles.option} {...testIdProp(option.testId)}>
      {option.text}
    </div>
  );
  return { ...option, itemJsxMode: 'embedded', itemJsx, autoheight: true };
}

/**
 * Compares with `===`, so an object value matches only if it is the same object as the option's.
 */
const hasValue = (options: Options, value: unknown): boolean =>
  options.some((option) => (typeof option === 'string' ? option : option.value) === value);

type VariantProps = Omit<FixedSelectProps, 'useNativeSelect'>;

function NativeSelectField({
  className,
  containerTestId,
  onClick,
  onMenuOpen,
  ...selectProps
}: VariantProps) {
  const { options = NO_OPTIONS, value, defaultValue } = selectProps;
  // Without a placeholder, a native select shows its first option for a value that no option has.
  const placeholder = hasValue(options, value ?? defaultValue) ? undefined : NO_TEXT;
  // Here a click counts as opening the menu, so both callbacks are called, `onClick` first.
  const handleClick = (event: MouseEvent<HTMLElement>) => {
    onClick?.(event);
    onMenuOpen?.();
  };
  return (
    <div className={clsx(styles.native, className)} {...testIdProp(containerTestId)}>
      <Select
        borders="withoutBorders"
        placeholder={placeholder}
        {...selectProps}
        overflowEllipsis
        onClick={handleClick}
      />
    </div>
  );
}

function FixedMenuSelect({
  options = NO_OPTIONS,
  className,
  containerTestId,
  optionsTestId,
  containerRef,
  isStaticRender,
  handleScrollChange,
  onContainerClick,
  autoFocus,
  onClick,
  onOpenMenu,
  onCloseMenu,
  onMenuOpen,
  optionsStyle = 'default',
  menuContainerClassname,
  ...selectProps
}: VariantProps) {
  const [root, onClose, onClickScroll] = useHandleScrollChange(handleScrollChange);
  const wrapper = useRef<HTMLDivElement>(null);
  const menuContainer = useRef<HTMLDivElement>(null);
  // Unset during the first render only, so it also tells whether the component has been mounted.
  const [size, setSize] = useState<{ width: number; height: number }>();
  const [position, setPosition] = useState<{ top: number; left: number }>();
  // Keeps the same array between renders as long as the options and the style don't change.
  const shownOptions = useMemo(
    () => (optionsStyle === 'default' ? options : options.map(toLargeOption)),
    [options, optionsStyle],
  );

  // Runs before the browser paints. Setting the size causes a second render, in which
  // `menuContainer.current` exists and can be passed to the select.
  useLayoutEffect(() => {
    const { width, height } = wrapper.current!.getBoundingClientRect();
    setSize({ width, height });
  }, []);

  // Converts window coordinates to coordinates within `containerRef`. If the select is at left 220
  // and the container at 200, the menu gets left 20. Without a container, or with
  // `isStaticRender`, the origin is 0. The position is read at each opening, because the select
  // may have moved since the last one.
  const handleOpenMenu = () => {
    onClickScroll(root.current?.parentElement, selectProps.menuForceTop);
    const { top, left } = wrapper.current!.getBoundingClientRect();
    const origin = isStaticRender ? undefined : containerRef?.current?.getBoundingClientRect();
    setPosition({ top: top - (origin?.top ?? 0), left: left - (origin?.left ?? 0) });
    onOpenMenu?.();
    onMenuOpen?.();
  };
  // Ends what `onClickScroll` began at opening, before the caller is told.
  const handleCloseMenu = () => {
    onClose();
    onCloseMenu?.();
  };
  const handleClick = (event: MouseEvent<HTMLElement>) => {
    // Ignores clicks in the menu. It is rendered in a portal, through which they bubble up to here.
    if (!menuContainer.current?.contains(event.target as Node)) onClick?.(event);
  };

  // Props after `selectProps` override the caller's, while `borders` before it is just a default.
  // The menu container is always rendered, even when closed, so that its ref is set before the
  // menu first needs it.
  return (
    <div ref={root} onClick={onContainerClick}>
      <div ref={wrapper} className={className} {...testIdProp(containerTestId)}>
        <Select
          borders="withoutBorders"
          {...selectProps}
          overflowEllipsis
          options={shownOptions}
          autoFocus={autoFocus}
          // Opens the menu on autofocus, but not on later focus.
          openOnFocus={autoFocus && !size}
          menuContainer={size && menuContainer.current}
          onOpenMenu={handleOpenMenu}
          onCloseMenu={handleCloseMenu}
          onClick={handleClick}
        />
      </div>
      <div
        ref={menuContainer}
        className={clsx(styles.menu, 'orvelui--font_text', menuContainerClassname)}
        style={{ ...position, ...size }}
        tabIndex={-1}
        {...testIdProp(optionsTestId)}
      />
    </div>
  );
}

/** A select whose menu isn't clipped by the elements around it. */
export const FixedSelect = ({ useNativeSelect, ...props }: FixedSelectProps) =>
  useNativeSelect ? <NativeSelectField {...props} /> : <FixedMenuSelect {...props} />;
