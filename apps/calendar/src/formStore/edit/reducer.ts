/*
 * Keeps the state of the event that is open in the edit form: its identity, the user's response,
 * the access and which buttons are visible. Starting an edit merges in the known fields and ends
 * the loading, rendering resets what belonged to the previous event, and a successful save or a
 * cleared form returns to the defaults.
 */
import { Access } from '@quillon/calendar-api';
import { mapToAttendeeStatus } from '../../helpers/attendeeStatus';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { on, reduceBy } from '../slots/reduceBy';
import { editActionCreators } from './actions';
import type { EditEventState } from './types';

/**
 * Serves both as the initial state and as the state after a reset, so a value changed here affects
 * both. isLoading starts as true and stays so until an edit starts or it is set explicitly.
 */
export const defaultEditEventStore: EditEventState = {
  uid: '',
  calendar: '',
  isSubmitShown: false,
  isAcceptButtonsShown: false,
  attendeeStatus: null,
  pendingAttendeeStatus: null,
  recurrenceId: null,
  event: { organizerEmail: '', ownerEmail: '', isTemporary: false },
  moreParamsMenuPlacement: 'top',
  isDisableHideAcceptButtons: true,
  isLoading: true,
  access: Access.WRITE,
};

const creators = editActionCreators;

/**
 * A response is first held as pending and becomes attendeeStatus only on success. An error clears
 * just the pending value, so the earlier status survives. Showing one group of buttons doesn't
 * hide the other; a switch takes two actions.
 */
export const edit = reduceBy<EditEventState>(
  defaultEditEventStore,
  on([creators.startEdit], (state, event) => ({ ...state, ...event, isLoading: false })),
  on([creators.editRender], (state, { calendar, isVirtual, status = null, recurrenceId = null }) => ({
    ...state,
    calendar,
    isVirtual,
    attendeeStatus: status,
    pendingAttendeeStatus: null,
    recurrenceId,
    // The buttons depend on the access, which is set later.
    isSubmitShown: false,
    isAcceptButtonsShown: false,
  })),
  on([creators.setAccess], (state, access) => ({ ...state, access })),
  on([creators.editSuccess, formActionCreators.clearSaved], () => defaultEditEventStore),
  on([creators.setMorePramsMenuPlacement], (state, moreParamsMenuPlacement) => ({
    ...state,
    moreParamsMenuPlacement,
  })),
  on([creators.acceptEventLoading], (state, pendingAttendeeStatus) => ({ ...state, pendingAttendeeStatus })),
  on([creators.acceptEventSuccess], (state, reaction) => ({
    ...state,
    pendingAttendeeStatus: null,
    attendeeStatus: mapToAttendeeStatus(reaction),
  })),
  on([creators.acceptEventError], (state) => ({ ...state, pendingAttendeeStatus: null })),
  on([creators.showSubmitButtons], (state) => ({ ...state, isSubmitShown: true })),
  on([creators.showAcceptButtons], (state) => ({ ...state, isAcceptButtonsShown: true })),
  on([creators.hideAcceptButtons], (state) => ({ ...state, isAcceptButtonsShown: false })),
  on([creators.disableHideAcceptButtons], (state) => ({ ...state, isDisableHideAcceptButtons: true })),
  on([creators.enableHideAcceptButtons], (state) => ({ ...state, isDisableHideAcceptButtons: false })),
  on([creators.setLoading], (state, isLoading) => ({ ...state, isLoading })),
);
