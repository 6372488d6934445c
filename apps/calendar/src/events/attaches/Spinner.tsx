/*
 * Draws a three-quarter ring in a span with the `status` role; the SVG is hidden from screen
 * readers, so the label speaks for it.
 */
import clsx from 'clsx';
import type { ComponentProps } from 'react';
import styles from './Spinner.module.css';

/**
 * In pixels. The 16-unit view box scales the stroke too: `large` draws it 2 × 44 / 16 = 5.5 pixels
 * thick.
 */
const SIZES = { small: 16, regular: 24, medium: 32, large: 44 };

interface SpinnerProps extends ComponentProps<'span'> {
  size?: keyof typeof SIZES;
}

/** A loading indicator in the colour of the surrounding text. */
export const Spinner = ({
  size = 'regular',
  'aria-label': label = 'Загружается...',
  className,
  ...rest
}: SpinnerProps) => (
  <span {...rest} role="status" aria-label={label} className={clsx(styles.spinner, className)}>
    <svg aria-hidden width={SIZES[size]} height={SIZES[size]} viewBox="0 0 16 16" fill="none">
      <path d="M8 1.5A6.5 6.5 0 1 1 1.5 8" stroke="currentColor" strokeWidth="2" strokeLinecap="round" />
    </svg>
  </span>
);
