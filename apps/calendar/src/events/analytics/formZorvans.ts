/*
 * Builds objects of functions that report what users do in the event form, its date block and a
 * reminders editor. Each factory binds a form type and a sender, so components call a function
 * without knowing label names. Most labels are made from the form type at the time of the call,
 * while those for calls are fixed and the same in every form. Nothing is stored here: each call
 * goes straight to the sender.
 */
import { differenceInHours } from 'date-fns';
import { EFormZorvanNames, EZorvanTFeatures, ZorvanCallNames } from '../../common/logger/counterNames';
import type { Zorvan } from '../../formStore/sendZorvan';

/**
 * Passed in rather than imported, so the factories work with any logger, or with a plain array in
 * tests.
 */
export type SendZorvan = (zorvan: Zorvan) => void;

/** Returns the form type that is part of the form's counter names. */
export const getFormType = (mode?: string): string =>
  mode === 'create' ? EZorvanTFeatures.CREATE_FORM : EZorvanTFeatures.EDIT_FORM;

/** Creates the functions that send the counters of the form's fields. */
export function makeFormZorvans(formType: string, sendZorvan: SendZorvan) {
  // Returns a function that takes no arguments, so it can serve directly as an event handler
  // without the event ending up in the counter.
  const count = (makeName: (formType: string) => string) => () => sendZorvan({ label: makeName(formType) });
  // For labels that don't depend on the form type. Several labels are sent as separate counters,
  // in the order given.
  const countFixed =
    (...labels: ZorvanCallNames[]) =>
    () => {
      for (const label of labels) sendZorvan({ label });
    };
  return {
    clickTitle: count(EFormZorvanNames.clickTitle),
    clickDescription: count(EFormZorvanNames.clickDescription),
    clickLocation: count(EFormZorvanNames.clickLocation),
    renderLocationGeo: count(EFormZorvanNames.renderLocationGeo),
    clickLocationGeo: count(EFormZorvanNames.clickLocationGeo),
    renderPhone: count(EFormZorvanNames.renderPhone),
    clickPhone: count(EFormZorvanNames.clickPhone),
    clickCalendars: count(EFormZorvanNames.clickCalendars),
    clickReminders: count(EFormZorvanNames.clickReminderSelect),
    clickCustomReminder: count(EFormZorvanNames.clickCustomReminder),
    // The choice becomes a key, not a value: `daily` is sent as `{ i: { daily: 1 } }`.
    clickRecurrence: (testId: string) =>
      sendZorvan({ label: EFormZorvanNames.clickRecurrenceEvent(formType), params: { i: { [testId]: 1 } } }),
    renderSymbolCounterError: count(EFormZorvanNames.renderSymbolCounterError),
    openAttendees: count(EFormZorvanNames.openAttendees),
    closeAttendees: count(EFormZorvanNames.closeAttendees),
    selectAttendee: count(EFormZorvanNames.selectAttendee),
    deleteAttendee: count(EFormZorvanNames.deleteAttendee),
    // Sends the number of suggestions as a parameter, so the label stays the same for any count.
    renderSuggests: (suggestsCount: number) =>
      sendZorvan({ label: EFormZorvanNames.renderSuggests(formType), params: { v: suggestsCount } }),
    clickSendToAll: count(EFormZorvanNames.clickSendToAll),
    // The type becomes part of the label, in lower case: `PDF` in the create form gives
    // `create_click_attach_pdf`.
    openAttach: (attachType: string) =>
      sendZorvan({ label: `${EFormZorvanNames.openAttach(formType)}_${attachType.toLowerCase()}` }),
    openMessage: count(EFormZorvanNames.openMessage),
    clickMore: count(EFormZorvanNames.clickMoreForm),
    clickClose: count(EFormZorvanNames.clickCross),
    clickSuggest: count(EFormZorvanNames.clickSuggest),

    // Sends the same two labels as `clickCallCreate`, but the first also carries the chosen
    // method. Calling both for one click would count it twice.
    callCreateClick: (method: string) => {
      sendZorvan({ label: ZorvanCallNames.CLICK_CREATE, params: { i: method } });
      sendZorvan({ label: ZorvanCallNames.CLICK_CREATE_NEW_FORM });
    },
    callCreateSuccess: (method: string) =>
      sendZorvan({ label: ZorvanCallNames.CREATE_CALL_SUCCESS, params: { i: method } }),
    callMenuOpen: countFixed(ZorvanCallNames.CREATE_CALL_MENU_OPEN),
    callCopyClick: countFixed(ZorvanCallNames.CLICK_COPY),
    callLinkClick: countFixed(ZorvanCallNames.CLICK_LINK),
    callDeleteClick: countFixed(ZorvanCallNames.CLICK_DELETE),
    callPasteAnotherUrl: countFixed(ZorvanCallNames.PASTE_ANOTHER_URL),

    clickCallCreate: countFixed(ZorvanCallNames.CLICK_CREATE, ZorvanCallNames.CLICK_CREATE_NEW_FORM),
    clickCallCopy: countFixed(ZorvanCallNames.CLICK_COPY),
    clickCallDelete: countFixed(ZorvanCallNames.CLICK_DELETE),
    clickCallLink: countFixed(ZorvanCallNames.CLICK_LINK),
    pasteCallAnotherUrl: countFixed(ZorvanCallNames.PASTE_ANOTHER_URL),
    mouseEnterCallHelp: count(EFormZorvanNames.mouseEnterCallHelp),
  };
}

/**
 * Derived from the factory, so a counter added there appears in the type by itself.
 */
export type FormZorvans = ReturnType<typeof makeFormZorvans>;

/** The counters of the date block. */
export function makeDateZorvans(formType: string, sendZorvan: SendZorvan) {
  const count = (makeName: (formType: string) => string) => () => sendZorvan({ label: makeName(formType) });
  const countNext24Hours = count(EFormZorvanNames.clickNext24Hours);
  return {
    clickDateFrom: count(EFormZorvanNames.clickDateFrom),
    clickDateTo: count(EFormZorvanNames.clickDateTo),
    clickTimeFrom: count(EFormZorvanNames.clickTimeFrom),
    clickTimeTo: count(EFormZorvanNames.clickTimeTo),
    /** Sends the counter only if the end is 24 hours after the start. */
    clickNext24Hours: (from: Date, to: Date) => {
      // Compares whole elapsed hours, so an end up to 59 minutes later than 24 hours still counts.
      // Across a clock change, the same time on the next day is 23 or 25 hours away and doesn't
      // count.
      if (differenceInHours(to, from) === 24) countNext24Hours();
    },
    clickFullDay: count(EFormZorvanNames.clickFullDay),
  };
}

/** The counters of a standalone reminders editor. */
export const makeRemindersZorvans = (formType: string, sendZorvan: SendZorvan) => ({
  clickReminderDelete: () => sendZorvan({ label: EFormZorvanNames.clickReminderDelete(formType) }),
  // Unlike the select counter in `makeFormZorvans`, this one takes the chosen interval and type
  // and sends them as parameters.
  clickReminderSelect: (optionInterval: number, optionType: string) =>
    sendZorvan({
      label: EFormZorvanNames.clickReminderSelect(formType),
      params: { optionInterval, optionType },
    }),
  clickReminderAdd: () => sendZorvan({ label: EFormZorvanNames.clickReminderAdd(formType) }),
});
