import { Children, type ComponentType, createContext, type ReactElement, use } from 'react';
import { upperCaseFirst } from '../utils/upperCaseFirst';
import { createDecorator, getInnermost, getInnerName } from './decorators';

/**
 * Creates a context. `Broadcast` provides its value to the subtree; `withChannel` maps the value to props of a
 * component. Props passed to the component override the mapped ones, even with undefined.
 */
export function createChannel<Value, Default extends Value | undefined = undefined>(
  name: string,
  defaultValue?: Default,
) {
  type Read = Value | Default;
  const Context = createContext<Value | undefined>(undefined);

  // biome-ignore lint/correctness/noComponentHookFactories: a channel is made once, when its module loads
  function Broadcast({ channelValue, children }: { channelValue?: Value; children: ReactElement }) {
    return <Context value={channelValue}>{Children.only(children)}</Context>;
  }

  const withChannel = <Mapped extends object>(mapChannelToProps: (value: Read, props: object) => Mapped) =>
    createDecorator(<Props extends object>(Component: ComponentType<Props>) => {
      type OuterProps = Omit<Props, keyof Mapped> & Partial<Mapped>;

      function Subscriber({ ref: _, ...props }: OuterProps & { ref?: never }) {
        const value = use(Context) ?? (defaultValue as Read);
        const ownProps = props as unknown as Props;
        return <Component {...mapChannelToProps(value, ownProps)} {...ownProps} />;
      }

      return Object.assign(Subscriber as ComponentType<OuterProps>, {
        displayName: `with${upperCaseFirst(name)}(${getInnerName(Component)})`,
        NakedComponent: getInnermost(Component),
      });
    });

  return { Broadcast, withChannel };
}
