import type { UID } from '@quillon/calendar-api';
import type { PopupTypes } from './PopupTypes';

/** What the screen that opens a popup has to hand over, for each kind. A popup knows nothing else of the screen. */
export interface PopupData {
  [PopupTypes.HIDE]: object;
  [PopupTypes.CREATE_CALENDAR_POPUP]: object;
  [PopupTypes.EDIT_CALENDAR_POPUP]: { uid: UID; handleCloseClick?: () => void };
  [PopupTypes.SUBSCRIBE_CALENDAR_POPUP]: object;
}

/** What any popup's data may say about its frame. */
interface PopupFrameData {
  /** A tap beside the popup closes it. */
  closeByBackdropClick?: boolean;
  onClose?: () => void;
}

/** One popup, asked for by its kind. */
export type PopupPayload<Type extends keyof PopupData = keyof PopupData> = {
  [Kind in Type]: { type: Kind; data: PopupData[Kind] & PopupFrameData };
}[Type];
