/*
 * Adds a fallback state to components that expect `value` and `onChange`. While the caller passes
 * a value, the props go through unchanged; otherwise the state supplies it.
 */
import { type ComponentType, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { createDecorator, getInnerName } from './decorators';

interface ValueProps {
  value?: unknown;
  onChange?: (value: never) => void;
}

/** Lets a controlled component keep its own value while `value` is undefined. Null counts as a value. */
export const withDefaultValue = createDecorator(
  <Props extends ValueProps>(Component: ComponentType<Props>) => {
    type OuterProps = Props & { defaultValue?: Props['value'] };

    function WithDefaultValue({ ref: _, ...rest }: OuterProps & { ref?: never }) {
      const props = rest as unknown as OuterProps;
      const [value, setValue] = useState<unknown>(props.defaultValue);
      // Must stay below `useState`, since hooks have to run in every render.
      if (props.value !== undefined) return <Component {...props} />;

      // The caller's handler runs first; if it throws, the old value stays. The updater function
      // lets a value that is itself a function be stored, not called.
      const onChange = (next: unknown) => {
        handleEvent(props.onChange, next as never);
        setValue(() => next);
      };
      return (
        <Component {...props} value={value === undefined ? props.defaultValue : value} onChange={onChange} />
      );
    }

    return Object.assign(WithDefaultValue as ComponentType<OuterProps>, {
      displayName: `withDefaultValue(${getInnerName(Component)})`,
      Stateless: Component,
    });
  },
);
