/*
 * Draws a menu between a header and a footer and keeps track of the clicked entry. `ItemsHolder`
 * supplies the state, the choice of the active index and the rendering of entries; this class adds
 * the click handling and the layout.
 */
import clsx from 'clsx';
import type { MouseEvent, ReactNode } from 'react';
import { ItemsHolder, type ItemsHolderProps, onItemClick } from '../common/ItemHolder';
import { type StylesProps, withStyles } from '../decorators/withStyles';
import { styles } from './NavigationMenu.styles';
import NavigationMenuItem, { type NavigationMenuEntry } from './NavigationMenuItem';

interface NavigationMenuProps
  extends ItemsHolderProps<NavigationMenuEntry>,
    StylesProps<keyof ReturnType<typeof styles>> {
  size?: 'normal' | 'compact';
  header?: ReactNode;
  footer?: ReactNode;
  /** Hides the line at the right edge. */
  noBorder?: boolean;
}

/** A column of links, one of them active: the last one clicked, unless `activeItem` is set. */
class NavigationMenu extends ItemsHolder<NavigationMenuEntry, NavigationMenuProps> {
  /**
   * Makes the handler for one entry. As an arrow function in a field it keeps `this` when it is
   * passed on.
   */
  override onItemClick = (index: number) => (event: MouseEvent) => {
    // Also stored while `activeItem` is set, though the prop then decides what is highlighted.
    this.setState({ activeItem: index });
    // This is the imported helper, not the method. The caller's handler is read at the time of the
    // click.
    onItemClick(this.props.onClick, index)(event);
  };

  override render() {
    // `size` affects only the entries; the column's width depends on `fluid`.
    const { classes, fluid, noBorder, header, footer, size = 'normal' } = this.props;
    return (
      <div
        className={clsx(classes.navigationMenu, fluid && classes.fluid, noBorder && classes.noBorder)}
        data-test-id="navigation-menu"
      >
        <div className={classes.header} data-test-id="navigation-menu-header">
          {header}
        </div>
        <div className={classes.body} data-test-id="navigation-menu-body">
          {this.getItems(this.activeItem(), NavigationMenuItem, size)}
        </div>
        <div className={classes.footer} data-test-id="navigation-menu-footer">
          {footer}
        </div>
      </div>
    );
  }
}

export default withStyles(styles)(NavigationMenu);
