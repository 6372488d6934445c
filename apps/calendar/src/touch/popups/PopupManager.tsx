import { type ComponentType, createElement, type RefObject } from 'react';
import type { PopupPayload } from '../../hooks/popup/usePopup';
import { popups } from './popups';

interface PopupManagerProps {
  payload: PopupPayload;
  backdrop?: boolean;
  container: RefObject<HTMLElement | null>;
}

export default function PopupManager({ payload }: PopupManagerProps) {
  const Content = popups[payload.type] as ComponentType<object> | undefined;
  return Content && createElement(Content, payload.data);
}
