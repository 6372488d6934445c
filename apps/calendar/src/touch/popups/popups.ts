/*
 * Maps each popup type to the component that `PopupManager` creates for it, with the payload's
 * data as props. Components imported at the top belong to the code that loads together with the
 * manager, while those wrapped in `lazyComponent` are fetched separately. The map is partial: a
 * type without an entry, such as `HIDE`, renders nothing. It is also mutable, which lets a test
 * swap an entry.
 */
import type { ComponentType } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import { CustomRemindersPopup } from '../../components/reminders/CustomRemindersPopup';
import { DeclineCommentPopup } from '../../events/popups/DeclineCommentPopup';
import { DeleteCommentPopup } from '../../events/popups/DeleteCommentPopup';
import { DeleteRecurrencePopup } from '../../events/popups/DeleteRecurrencePopup';
import { EditCommentPopup } from '../../events/popups/EditCommentPopup';
import { EditRecurrencePopup } from '../../events/popups/EditRecurrencePopup';
import { ReactEventRecurrencePopup } from '../../events/popups/ReactEventRecurrencePopup';
import { CustomRecurrencePopup } from '../../events/recurrence/CustomRecurrencePopup';
import type { PopupData } from '../../hooks/popup/PopupData';
import { PopupTypes } from '../../hooks/popup/PopupTypes';

/**
 * The module exports the component by name, but the loader has to resolve to an object with a
 * `default` key, so the export is wrapped in one.
 */
const CloudLicensePopup = lazyComponent(async () => ({
  default: (await import('../../events/attaches/CloudLicensePopup')).CloudLicensePopup,
}));
const ConfirmPopup = lazyComponent(async () => ({
  default: (await import('../../events/attaches/ConfirmPopup')).ConfirmPopup,
}));
/**
 * This module and the four below have a default export, so the import's promise already has the
 * expected shape. The paths must stay literal for the bundler to split the code.
 */
const CreateCalendarPopup = lazyComponent(() => import('../../calendars/popups/CreateCalendarPopup'));
const EditCalendarPopup = lazyComponent(() => import('../../calendars/popups/EditCalendarPopup'));
const ImportCalendarLinkPopup = lazyComponent(() => import('../../calendars/popups/ImportCalendarLinkPopup'));
const ImportCalendarPopup = lazyComponent(() => import('../../calendars/popups/ImportCalendarPopup'));
const SubscribeCalendarPopup = lazyComponent(() => import('../../calendars/tutorial/SubscribeCalendarPopup'));

/** The component of each popup type. Its props are the `data` passed to `showPopup`. */
export const popups: { [Type in keyof PopupData]?: ComponentType<PopupData[Type]> } = {
  [PopupTypes.EDIT_COMMENT_POPUP]: EditCommentPopup,
  [PopupTypes.EDIT_RECURRENCE_POPUP]: EditRecurrencePopup,
  [PopupTypes.DELETE_COMMENT_POPUP]: DeleteCommentPopup,
  [PopupTypes.DELETE_RECURRENCE_POPUP]: DeleteRecurrencePopup,
  [PopupTypes.DECLINE_COMMENT_POPUP]: DeclineCommentPopup,
  [PopupTypes.REACT_EVENT_RECURRENCE_POPUP]: ReactEventRecurrencePopup,
  [PopupTypes.CUSTOM_RECURRENCE_POPUP]: CustomRecurrencePopup,
  [PopupTypes.CUSTOM_REMINDERS_POPUP]: CustomRemindersPopup,
  [PopupTypes.CLOUD_LICENSE_POPUP]: CloudLicensePopup,
  [PopupTypes.CONFIRM_POPUP]: ConfirmPopup,
  [PopupTypes.CREATE_CALENDAR_POPUP]: CreateCalendarPopup,
  [PopupTypes.EDIT_CALENDAR_POPUP]: EditCalendarPopup,
  [PopupTypes.ADD_IMPORT_CALENDAR_LINK_POPUP]: ImportCalendarLinkPopup,
  [PopupTypes.ADD_IMPORT_CALENDAR_POPUP]: ImportCalendarPopup,
  [PopupTypes.SUBSCRIBE_CALENDAR_POPUP]: SubscribeCalendarPopup,
};
