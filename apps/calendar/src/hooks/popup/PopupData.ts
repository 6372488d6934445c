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
  /** Closes the popup when it is done. */
  handleDeleteEvent: (event: DeleteEventInput) => Promise<unknown>;
}

interface ReactEventPopupData {
  handleReactEvent: (recurrenceRange: RecurrenceRange | undefined, comment: string) => unknown;
}

interface RangePopupData {
  /** Occurrences that cannot be chosen. */
  hideRange?: RecurrenceRange;
}

/** What the screen that opens a popup has to hand over, for each kind. A popup knows nothing else of the screen. */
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
    /** What the names of its counters begin with. */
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
