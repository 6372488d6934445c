/*
 * Renders one suggestion as a `Contact` inside a row with the `option` role, with the search words
 * marked in both texts. The parent decides which row is highlighted through `hovered`, and this
 * sets the style, `aria-selected` and scrolling.
 */
import clsx from 'clsx';
import { type ComponentProps, useEffect, useRef } from 'react';
import Contact from '../Contact/Contact';
import type { ContactOption } from './ContactsAutoComplete';
import { useStyles } from './DropdownItem.styles';
import Marked from './Marked';

/**
 * `className`, `children` and `ref` are left out because the row sets its own.
 */
interface DropdownItemProps extends Omit<ComponentProps<'div'>, 'className' | 'children' | 'ref'> {
  option: ContactOption;
  highlightWords?: readonly string[];
  testId?: string;
  hovered?: boolean;
}

/**
 * One shared array, because a new `[]` on each render would make the memoized `Marked` render
 * again.
 */
const NO_WORDS: readonly string[] = [];

/** A suggested contact. */
export function DropdownItem(props: DropdownItemProps) {
  // `attrs` carries the id and mouse handlers. It is spread first on the row, so it can't replace
  // the role or the class.
  const { option, highlightWords = NO_WORDS, testId, hovered, ...attrs } = props;
  const { avatar, icon, title, description } = option;
  const classes = useStyles();
  const row = useRef<HTMLDivElement>(null);

  useEffect(() => {
    // Arrow keys may highlight an item that is scrolled out of view. The list must not scroll under the pointer.
    if (hovered && !row.current?.matches(':hover')) row.current?.scrollIntoView({ block: 'nearest' });
  }, [hovered]);

  return (
    // biome-ignore lint/a11y/useFocusableInteractive: the focus stays in the input
    <div
      {...attrs}
      ref={row}
      role="option"
      aria-selected={Boolean(hovered)}
      className={clsx(classes.container, hovered && classes.hover)}
    >
      <Contact
        testIds={{ contact: testId, title: 'contact-title', description: 'contact-description' }}
        avatar={avatar}
        icon={icon}
        title={
          <span className={classes.textOverflowEllipsis}>
            <Marked text={title} words={highlightWords} />
          </span>
        }
        description={
          description && (
            <span className={classes.textOverflowEllipsis}>
              <Marked text={description} words={highlightWords} className={classes.highlightClassName} />
            </span>
          )
        }
      />
    </div>
  );
}
