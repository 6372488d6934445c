/*
 * Shows a promo bubble with a fixed logo and text; it doesn't hide itself, so the parent has to
 * stop rendering it when `onClose` is called.
 */
import type { IconTree } from '@quillon/korble';
import { useEffect } from 'react';
import styles from './OrvelCallsPromo.module.css';
import { PromoTooltip } from './PromoTooltip';

/** The logo of the call service: a camera in a circle. */
const logo: IconTree = {
  name: 'svg',
  attrs: { width: '24', height: '24', viewBox: '0 0 24 24' },
  childs: [
    { name: 'circle', attrs: { cx: '12', cy: '12', r: '12', fill: '#0077ff' } },
    {
      name: 'path',
      attrs: {
        d: 'M7.5 8h5A1.5 1.5 0 0 1 14 9.5v5a1.5 1.5 0 0 1-1.5 1.5h-5A1.5 1.5 0 0 1 6 14.5v-5A1.5 1.5 0 0 1 7.5 8zM15 11l3-2v6l-3-2z',
        fill: '#ffffff',
      },
    },
  ],
};

interface OrvelCallsPromoProps {
  onClose: () => void;
  onShow?: () => void;
}

/** Announces the calls of the social network. */
export function OrvelCallsPromo({ onClose, onShow }: OrvelCallsPromoProps) {
  // The empty dependency list ties the report to mounting. Later renders don't repeat it, even if
  // they pass another `onShow`.
  useEffect(() => onShow?.(), []);
  return (
    <PromoTooltip className={styles.promo} icon={logo} arrowPosition="topRight" onClose={onClose}>
      Добавили возможность быстрого создания ссылки на Orvel Звонки!
    </PromoTooltip>
  );
}
