import type { DeleteEventInput, RecurrenceRange, UID } from '@quillon/calendar-api';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import type { EventUpdate } from '../events/buildEventUpdate';
import type { PopupTypes } from './PopupTypes';

interface EditEventPopupData {
  event: EventUpdate;
  /** The popup stays open until this has succeeded. */
  handleUpdateEvent: (update: { event: EventUpdate }) => Promise<unknown>;
  /** Called when the user closes the popup and nothing is saved. */
  handleCloseClick?: () => void;
}

interface DeleteEventPopupData {
  event: DeleteEventInput;
  /** Closes the popup when the request has settled. */
  handleDeleteEvent: (event: DeleteEventInput) => Promise<unknown>;
}

interface ReactEventPopupData {
  handleReactEvent: (recurrenceRange: RecurrenceRange | undefined, comment: string) => unknown;
}

interface RangePopupData {
  /** The range that the popup doesn't offer. */
  hideRange?: RecurrenceRange;
}

/** The data that a screen passes to each type of popup. Popups don't get the screen's React contexts. */
export interface PopupData {
  [PopupTypes.HIDE]: object;
  [PopupTypes.EDIT_COMMENT_POPUP]: EditEventPopupData;
  [PopupTypes.EDIT_RECURRENCE_POPUP]: EditEventPopupData & RangePopupData & { hideComment?: boolean };
  [PopupTypes.DELETE_COMMENT_POPUP]: DeleteEventPopupData;
  [PopupTypes.DELETE_RECURRENCE_POPUP]: DeleteEventPopupData & RangePopupData & { withComment?: boolean };
  [PopupTypes.DECLINE_COMMENT_POPUP]: ReactEventPopupData;
  [PopupTypes.REACT_EVENT_RECURRENCE_POPUP]: ReactEventPopupData & {
    /** The popup's title. */
    recurrenceTypeText: string;
    withComment?: boolean;
  };
  [PopupTypes.CREATE_CALENDAR_POPUP]: object;
  [PopupTypes.EDIT_CALENDAR_POPUP]: { uid: UID; handleCloseClick?: () => void };
  [PopupTypes.SUBSCRIBE_CALENDAR_POPUP]: object;
  [PopupTypes.ADD_IMPORT_CALENDAR_LINK_POPUP]: object;
  [PopupTypes.ADD_IMPORT_CALENDAR_POPUP]: { url: string };
  [PopupTypes.CUSTOM_RECURRENCE_POPUP]: {
    initialState: RecurrenceRule;
    /** The event's start. */
    date: Date;
    setRecurrenceValue: (recurrence: RecurrenceRule) => void;
    /** Prefix for the names of the popup's counters. */
    zorvanPrefix: string;
  };
  /** Intervals are in seconds. */
  [PopupTypes.CUSTOM_REMINDERS_POPUP]: { initInterval: number; setInterval: (interval: number) => void };
  [PopupTypes.CLOUD_LICENSE_POPUP]: {
    /** Accepts the agreement and closes the popup. */
    onConfirm: () => Promise<void>;
    licenseUrl: string;
  };
  [PopupTypes.CONFIRM_POPUP]: { onClose: () => void; onCancel: () => void; onSave: () => void };
}

/** Options that are common to all popups. */
interface PopupFrameData {
  /** Whether a tap outside the popup closes it. */
  closeByBackdropClick?: boolean;
  onClose?: () => void;
}

/** The type of a popup, with the data for it. */
export type PopupPayload<Type extends keyof PopupData = keyof PopupData> = {
  [Kind in Type]: { type: Kind; data: PopupData[Kind] & PopupFrameData };
}[Type];
