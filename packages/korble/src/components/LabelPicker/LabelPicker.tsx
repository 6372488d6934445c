import clsx from 'clsx';
import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import Select from '../Select/Select';
import type { SelectProps } from '../Select/SelectProps';
import { useTheme } from '../theming/contexts';
import { useStyles } from './LabelPicker.styles';
import ProgressLabelPicker from './ProgressLabelPicker';

type OwnSettings =
  'small' | 'borders' | 'onDidMount' | 'onOpenMenu' | 'onCloseMenu' | 'nativeSelectOptionRef';

export interface LabelPickerProps extends Omit<SelectProps, OwnSettings> {
  /** Shows a spinner in place of the select. */
  progress?: boolean;
  dangerouslyStopAnimation?: boolean;
  maxWidth?: CSSProperties['maxWidth'];
}

/** In px. The left and right borders of an invalid select. Otherwise there are none, and this allows for rounding. */
const EXTRA_WIDTH = 2;

/** The width that a select element needs for its chosen text. */
function measureSelect(select: HTMLSelectElement | null): number | undefined {
  const option = select?.options[select.selectedIndex];
  if (!select || !option) return undefined;
  const { font, paddingLeft, paddingRight } = getComputedStyle(select);
  const context = document.createElement('canvas').getContext('2d')!;
  context.font = font;
  const textWidth = context.measureText(option.text).width;
  return textWidth + Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight) + EXTRA_WIDTH;
}

/** A small tinted select, on touch screens as wide as its chosen text. */
export default function LabelPicker(props: LabelPickerProps) {
  const { progress, dangerouslyStopAnimation, maxWidth, ...selectProps } = props;
  const { testId, invalid, value, options, onChange } = props;
  const theme = useTheme();
  const classes = useStyles(props);
  const nativeSelect = useRef<HTMLSelectElement>(null);
  const [width, setWidth] = useState<number>();
  const [isOpen, setIsOpen] = useState(false);

  const fitWidth = () => setWidth(measureSelect(nativeSelect.current));
  useLayoutEffect(fitWidth, [theme, value, options]);
  useEffect(() => {
    // The text has another width once its font has loaded.
    document.fonts.ready.then(fitWidth);
  }, []);

  return (
    <div
      data-test-id={`label-picker-${testId || 'wrapper'}`}
      className={clsx(classes.wrapper, isOpen && classes.active, progress && classes.hideSelect)}
      style={{ width, maxWidth }}
    >
      <Select
        {...selectProps}
        small
        borders={invalid ? 'normal' : 'withoutBorders'}
        onChange={(chosen) => {
          fitWidth();
          handleEvent(onChange, chosen);
        }}
        onDidMount={fitWidth}
        nativeSelectOptionRef={nativeSelect}
        onOpenMenu={() => setIsOpen(true)}
        onCloseMenu={() => setIsOpen(false)}
      />
      {progress && (
        <ProgressLabelPicker
          borders="withoutBorders"
          classes={classes}
          dangerouslyStopAnimation={dangerouslyStopAnimation}
        />
      )}
    </div>
  );
}
