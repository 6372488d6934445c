import type { MouseEvent } from 'react';

/** Declared as a method, so that handlers for more specific element types are assignable, too. */
type MouseHandler = { handle(event: MouseEvent<HTMLElement>): void }['handle'];

/** Props that most components of the kit accept and pass to their root element. */
export interface BaseProps {
  testId?: string;
  tabIndex?: number;
  title?: string;
  id?: string;
  onClick?: MouseHandler;
  onMouseDown?: MouseHandler;
  onContextMenu?: MouseHandler;
}

/** Returns the attributes of a component's root element. Spread them before the component's own attributes. */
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

export const noop = (): void => {};

/** Resolves a prop that is either a value or a function of `options`. */
export const functionalProp = <Value, Options>(
  prop: Value | ((options: Options) => Value),
  options: Options,
): Value => (typeof prop === 'function' ? (prop as (options: Options) => Value)(options) : prop);
