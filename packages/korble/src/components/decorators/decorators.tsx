import type { ComponentType, JSXElementConstructor, PropsWithChildren } from 'react';
import type { ClassOverrides } from '../theming/styleTypes';

/** Any component, whatever its props. */
export type AnyComponent = JSXElementConstructor<never>;

type AnyDecorator = (component: never) => AnyComponent;

/** Each group starts with an undecorated component, followed by the decorated ones in order of creation. */
const decorations: AnyComponent[][] = [];

/** Returns the group of a component. Creates a group for a component that is in none. */
export function getComponentDecorations(component: AnyComponent): AnyComponent[] {
  let group = decorations.find((members) => members.includes(component));
  if (!group) {
    group = [component];
    decorations.push(group);
  }
  return group;
}

/** Creates a decorator that adds the decorated component to the group of the original one. */
export const createDecorator = <Decorator extends AnyDecorator>(decorate: Decorator): Decorator =>
  ((component: AnyComponent) => {
    const decorated = decorate(component as never);
    getComponentDecorations(component).push(decorated);
    return decorated;
  }) as unknown as Decorator;

/** Creates a decorator that wraps a component in `Wrapper` and passes the same props to both. */
export const createWrapDecorator = <WrapperProps extends PropsWithChildren>(
  Wrapper: ComponentType<WrapperProps>,
) =>
  createDecorator(<Props extends object>(Component: ComponentType<Props>) => {
    return function Wrapped({ ref: _, ...props }: Omit<WrapperProps, 'children'> & Props & { ref?: never }) {
      return (
        <Wrapper {...(props as unknown as WrapperProps)}>
          <Component {...(props as unknown as Props)} />
        </Wrapper>
      );
    };
  });

/** Applies the decorators left to right: the first becomes the innermost wrapper. */
export const combineDecorators =
  <Inner extends AnyComponent, Outer extends AnyComponent = Inner>(...decorators: AnyDecorator[]) =>
  (component: Inner): Outer =>
    decorators.reduce<AnyComponent>((inner, decorate) => decorate(inner as never), component) as Outer;

/**
 * Returns the undecorated component. If it is a class component, its `classes` default to an empty object, because no
 * styles decorator sets them.
 * @deprecated Import the plain component instead.
 */
export function getNakedComponent(component: AnyComponent): AnyComponent {
  const naked = getComponentDecorations(component)[0] as AnyComponent & {
    defaultProps?: { classes?: ClassOverrides };
  };
  naked.defaultProps = { ...naked.defaultProps, classes: {} };
  return naked;
}

interface Statics {
  displayName?: string;
  name?: string;
  NakedComponent?: AnyComponent;
}

export const getInnerName = (component: AnyComponent): string => {
  const { displayName, name } = component as Statics;
  return displayName || name || 'Component';
};

/** Returns the innermost component, which some decorators store in their static `NakedComponent`. */
export const getInnermost = (component: AnyComponent): AnyComponent =>
  (component as Statics).NakedComponent ?? component;
