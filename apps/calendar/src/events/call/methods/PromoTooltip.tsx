import { Icon, type IconTree, Text } from '@quillon/korble';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import cross from '../../../components/pictures/cross';
import styles from './PromoTooltip.module.css';

interface PromoTooltipProps {
  /** The text. */
  children: ReactNode;
  icon?: IconTree;
  onClose?: () => void;
  withArrow?: boolean;
  /** The corner that the arrow grows out of. */
  arrowPosition?: 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight';
  className?: string;
}

/** A tooltip that points at a new feature. `--promo_background` and `--promo_text` override its colours. */
export const PromoTooltip = ({
  children,
  icon,
  onClose,
  withArrow = true,
  arrowPosition = 'topLeft',
  className,
}: PromoTooltipProps) => (
  <div className={clsx(styles.promo, withArrow && styles[arrowPosition], className)}>
    <div className={styles.bubble}>
      {icon && <Icon icon={icon} />}
      <Text>{children}</Text>
      {onClose && (
        <button type="button" className={styles.close} aria-label="Закрыть" onClick={onClose}>
          <Icon icon={cross} sizeX={3} />
        </button>
      )}
    </div>
  </div>
);
