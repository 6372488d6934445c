import type { ComponentType, Ref } from 'react';
import type { KitTheme } from '../theme';
import { useTheme } from '../theming/contexts';
import { createUseStyles } from '../theming/createUseStyles';
import type { ClassMap, ClassOverrides, StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';
import { createDecorator, getInnermost, getInnerName } from './decorators';

/** Props that `withStyles` passes to a component. */
export interface StylesProps<Key extends string = string> {
  classes: ClassMap<Key>;
  /** The context theme, not resolved for a viewport. */
  theme: KitTheme;
}

/** Passes class names and the theme to a class component; function components call their `useStyles` instead. */
export const withStyles = <Key extends string>(
  styles: StyleMap<Key> | ((theme: ResolvedTheme) => StyleMap<Key>),
) =>
  createDecorator(<Props extends StylesProps<Key>>(Component: ComponentType<Props>) => {
    type OuterProps = Omit<Props, keyof StylesProps> & { classes?: ClassOverrides; ref?: Ref<unknown> };
    const innerName = getInnerName(Component);
    const useStyles = createUseStyles(styles, innerName);

    function Styled(props: OuterProps) {
      const styleProps = { classes: useStyles(props), theme: useTheme() };
      return <Component {...({ ...props, ...styleProps } as unknown as Props)} />;
    }

    return Object.assign(Styled as ComponentType<OuterProps>, {
      displayName: `withStyles(${innerName})`,
      NakedComponent: getInnermost(Component),
    });
  });
