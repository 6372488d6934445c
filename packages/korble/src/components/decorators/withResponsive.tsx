/*
 * Builds a decorator that fills in the `responsive` prop. At each render the wrapper reads the
 * mode from the context, lets a set prop win and renders the component with the result. The name
 * and the `NakedComponent` link are attached once, when a component is decorated.
 */
import type { ComponentType, Ref } from 'react';
import { useResponsive } from '../theming/contexts';
import type { ResponsiveMode } from '../theming/responsiveMode';
import { createDecorator, getInnermost, getInnerName } from './decorators';

/** Passes the responsive mode of the context to a class component. The `responsive` prop overrides it. */
export const withResponsive = createDecorator(
  <Props extends { responsive: ResponsiveMode }>(Component: ComponentType<Props>) => {
    type OuterProps = Omit<Props, 'responsive'> & { responsive?: ResponsiveMode | null; ref?: Ref<unknown> };

    function WithResponsive(props: OuterProps) {
      const contextMode = useResponsive();
      // `responsive` must follow the spread, or an explicit null in `props` would replace the mode
      // from the context.
      return (
        <Component {...({ ...props, responsive: props.responsive ?? contextMode } as unknown as Props)} />
      );
    }

    return Object.assign(WithResponsive as ComponentType<OuterProps>, {
      displayName: `withResponsive${getInnerName(Component)}`,
      NakedComponent: getInnermost(Component),
    });
  },
);
