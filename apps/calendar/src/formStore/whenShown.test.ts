/*
 * Checks that a late response reaches the form that made the request, even if the user has
 * switched between the create and edit forms in the meantime. `start` opens an event in a store
 * whose services answer through subjects. A test then dispatches a request, changes the form with
 * `setType`, emits the answer and looks at the form that is shown. Subjects don't replay values,
 * so an answer has to be emitted after its request was dispatched.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import { Subject } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { defaultUser } from '../common/user/defaultUser';
import { formActionCreators } from '../helpers/eventForm/formActions';
import { startFormStore } from '../testing/startFormStore';
import { callActionCreators } from './call/actions';
import { editActionCreators } from './edit/actions';
import { getFormByType } from './selectors';
import { setTitleInputValue } from './texts/actions';

const { setType, clickClose } = formActionCreators;
const { editSubmit, acceptEventStart } = editActionCreators;

/** Opens an event in a store whose services respond when the test tells them to. */
function start() {
  const save = new Subject<{ isCancel: boolean }>();
  const reaction = new Subject<'confirmed' | 'declined'>();
  const links: Subject<string>[] = [];
  // This first store just supplies the stubbed `eventsService`, so that the second one can
  // override two methods and keep the rest.
  const { eventsService } = startFormStore().services;
  const { store, user, types } = startFormStore({
    eventsService: { ...eventsService, changeEvent: () => save, reactEvent: () => reaction },
    callService: {
      // Each request gets its own subject, so `links[n]` answers request n, counted from 0, in
      // whatever order a test chooses.
      fetch: () => {
        const link = new Subject<string>();
        links.push(link);
        return link;
      },
      reset: vi.fn(),
      callTo: vi.fn(),
    },
  });
  user.next(defaultUser);
  // The title doubles as the uid, so opening another title means opening another event.
  const open = (title: string) => {
    const organizer = { email: 'me@example.org', status: AttendeeStatus.ACCEPTED };
    // Months count from 0, so this is 6 March 2023, from 10:00 to 11:00 local time.
    const [from, to] = [new Date(2023, 2, 6, 10), new Date(2023, 2, 6, 11)];
    store.dispatch(setType('edit'));
    store.dispatch(editActionCreators.startEdit({ uid: title }));
    store.dispatch(editActionCreators.editRender({ calendar: 'work', organizer, from, to, title }));
  };
  open('Обед');
  return { store, types, open, save, reaction, links, getForm: () => getFormByType(store.getState()) };
}

test.each<[string, (save: Subject<{ isCancel: boolean }>) => void]>([
  ['done', (save) => save.next({ isCancel: false })],
  ['cancelled', (save) => save.next({ isCancel: true })],
  ['refused', (save) => save.error('edit:submit:error')],
])('a form can be used again if its save is %s while another form is shown', (outcome, respond) => {
  const { store, types, open, save, getForm } = start();
  store.dispatch(editSubmit({}));
  store.dispatch(setType('create'));
  store.dispatch(setTitleInputValue('Ужин'));
  // The create form is shown at this point, so the resulting actions wait for `setType('edit')`.
  // If they include `closeForm`, `whenShown` delivers `enableForm` instead; otherwise returning by
  // opening another event would close that event.
  respond(save);
  expect(getForm().title).toBe('Ужин');

  store.dispatch(setType('edit'));
  expect(getForm()).toMatchObject({ title: 'Обед', isDisabled: false });
  expect(types.includes('@edit/CHANGE_ERROR')).toBe(outcome === 'refused');
  open('Завтрак');
  expect(getForm().title).toBe('Завтрак');
  expect(types).not.toContain('@create/CLOSE_FORM');
});

test('a save that finishes after the user has returned to its form closes that form', () => {
  const { store, save, getForm } = start();
  store.dispatch(editSubmit({}));
  store.dispatch(setType('create'));
  store.dispatch(setType('edit'));
  expect(getForm().isDisabled).toBe(true);
  // `whenShown` looks at the shown form when the response arrives, not when the request was made.
  // The user is back by now, so `closeForm` goes through and the title is emptied.
  save.next({ isCancel: false });
  expect(getForm()).toMatchObject({ title: '', isDisabled: false });
});

test('a response to an invitation is stored even if the server confirms it while another form is shown', () => {
  const { store, reaction } = start();
  store.dispatch(acceptEventStart('declined'));
  // The first answer arrives while its form is shown and is handled at once. The second has to
  // wait until the edit form is back.
  reaction.next('confirmed');
  store.dispatch(setType('create'));
  reaction.next('declined');
  store.dispatch(setType('edit'));
  expect(store.getState().edit).toMatchObject({
    attendeeStatus: AttendeeStatus.DECLINED,
    pendingAttendeeStatus: null,
  });
});

test('each form gets the call link that it has requested, and no other', () => {
  const { store, open, links, getForm } = start();
  const requestCall = () => store.dispatch(callActionCreators.fetch());
  requestCall();
  store.dispatch(setType('create'));
  requestCall();
  // This link belongs to the edit form, so the create form must stay in its `fetch` stage.
  links[0]!.next('call of the event');
  expect(getForm().call).toEqual({ stage: 'fetch' });
  links[1]!.next('call of the draft');
  expect(getForm().call.url).toBe('call of the draft');
  store.dispatch(setType('edit'));
  expect(getForm().call.url).toBe('call of the event');

  requestCall();
  store.dispatch(callActionCreators.reset());
  // The call was reset after this request, so a late link must not bring it back.
  links[2]!.next('removed');
  expect(getForm().call).toEqual({ stage: 'default' });

  requestCall();
  store.dispatch(clickClose());
  open('Завтрак');
  // `open` has dispatched `startEdit`, which `whenShown` treats as a reset of the edit form, so
  // the link of the closed event is dropped.
  links[3]!.next('call of the event before');
  expect(getForm().call).toEqual({ stage: 'default' });
});

test('the next event can be set before its form is shown', () => {
  const { store, links, getForm } = start();
  store.dispatch(callActionCreators.fetch());
  store.dispatch(setType('create'));
  store.dispatch(callActionCreators.fetch());
  // The create form is still shown here. `startEdit` nevertheless resets the edit form, so
  // `links[0]` is dropped, while `links[1]` belongs to the create form and is kept until that form
  // is shown again.
  store.dispatch(editActionCreators.startEdit({ uid: 'Завтрак' }));
  store.dispatch(setType('edit'));
  links[0]!.next('call of the event before');
  links[1]!.next('call of the draft');
  expect(getForm().call.url).toBeUndefined();
  store.dispatch(setType('create'));
  expect(getForm().call.url).toBe('call of the draft');
});
