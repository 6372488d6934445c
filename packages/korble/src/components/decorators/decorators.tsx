import type { ComponentType, JSXElementConstructor, PropsWithChildren } from 'react';
import type { ClassOverrides } from '../theming/styleTypes';

/** Any component, whatever its props. */
export type AnyComponent = JSXElementConstructor<never>;

type AnyDecorator = (component: never) => AnyComponent;

/** Each group holds an undecorated component, then all that was made from it, in that order. */
const decorations: AnyComponent[][] = [];

/** The group of a component; a component met for the first time gets a group of its own. */
export function getComponentDecorations(component: AnyComponent): AnyComponent[] {
  let group = decorations.find((members) => members.includes(component));
  if (!group) {
    group = [component];
    decorations.push(group);
  }
  return group;
}

/** Makes a decorator that files what it makes with the component that it wraps. */
export const createDecorator = <Decorator extends AnyDecorator>(decorate: Decorator): Decorator =>
  ((component: AnyComponent) => {
    const decorated = decorate(component as never);
    getComponentDecorations(component).push(decorated);
    return decorated;
  }) as unknown as Decorator;

/** A decorator that puts `Wrapper` around a component and gives both the same props. */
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
 * The undecorated component, made to render without its styles decorator.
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

/** The innermost component under decorators that keep it in their static `NakedComponent`. */
export const getInnermost = (component: AnyComponent): AnyComponent =>
  (component as Statics).NakedComponent ?? component;
