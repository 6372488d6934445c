import clsx from 'clsx';
import { type BaseProps, baseProps } from '../assets/baseProps';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Store.styles';

export enum Stores {
  GOOGLE = 'google',
  APPLE = 'apple',
}

const NAMES = { [Stores.GOOGLE]: 'Google Play', [Stores.APPLE]: 'App Store' } as const;

export interface StoreProps extends BaseProps {
  type: Stores | `${Stores}`;
  /** The URL of the app in the store. */
  href: string;
  target?: string;
  classes?: ClassOverrides;
}

/** The badge of an app store that links to an app. */
export default function Store(props: StoreProps) {
  const { type, href, target = '_blank' } = props;
  const classes = useStyles(props);
  return (
    <a
      aria-label={props.title ?? NAMES[type]}
      {...baseProps(props)}
      className={clsx(classes.base, classes[type])}
      href={href}
      target={target}
      rel="noopener"
    />
  );
}
