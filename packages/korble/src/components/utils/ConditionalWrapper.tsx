import type { ComponentType, PropsWithChildren, ReactNode } from 'react';

type ConditionalWrapperProps<WrapperProps> = Omit<WrapperProps, 'children'> & {
  condition: unknown;
  Wrapper: ComponentType<WrapperProps>;
  children?: ReactNode;
};

/** Wraps the children in `Wrapper`, which gets all other props, if `condition` is truthy. */
export function ConditionalWrapper<WrapperProps extends PropsWithChildren>({
  condition,
  Wrapper,
  children,
  ...rest
}: ConditionalWrapperProps<WrapperProps>) {
  if (!condition) return children;
  const wrapperProps = { ...rest, children } as unknown as WrapperProps;
  return <Wrapper {...wrapperProps} />;
}
