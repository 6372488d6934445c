import type { MouseEvent } from 'react';

/** Takes handlers written for any element type, as a method does. */
type MouseHandler = { handle(event: MouseEvent<HTMLElement>): void }['handle'];

/** Props that every component of the kit takes and puts on its root element. */
export interface BaseProps {
  testId?: string;
  tabIndex?: number;
  title?: string;
  id?: string;
  onClick?: MouseHandler;
  onMouseDown?: MouseHandler;
  onContextMenu?: MouseHandler;
}

/** The attributes of a component's root element. A component's own attributes go after them. */
export const baseProps = ({
  testId,
  tabIndex,
  title,
  id,
  onClick,
  onMouseDown,
  onContextMenu,
}: BaseProps) => ({
  'data-test-id': testId,
  tabIndex,
  title,
  id,
  onClick,
  onMouseDown,
  onContextMenu,
});

/** The default of optional handlers. */
export const noop = (): void => {};

/** A prop that may be given as a value or as a function of `options`. */
export const functionalProp = <Value, Options>(
  prop: Value | ((options: Options) => Value),
  options: Options,
): Value => (typeof prop === 'function' ? (prop as (options: Options) => Value)(options) : prop);
