/*
 * Runs one long user journey against hosts and servers with different abilities: start, offline
 * reload, creating and editing events, answering an invitation and leaving. The steps build on
 * each other, since later ones need the network to be restored and the events changed before. At
 * the end, the changes are compared with what the server has stored, and errors collected along
 * the way fail the test.
 */
import { expect, holdRequests, test, type WorldOptions } from './fixtures';

interface Surroundings {
  name: string;
  /** Launch parameters and switches of the host. */
  launch?: Record<string, string>;
  /**
   * Without it, `world.reset` gets `undefined` and the server keeps its default behavior.
   */
  server?: WorldOptions;
}

/** Hosts and servers that differ from the default ones in what they can do and how they respond. */
const table: Surroundings[] = [
  {
    name: 'a messenger that cannot restore a login and adds nothing to the URLs of popups',
    launch: { source: 'konvo', missing: 'HandleAuthError', silent: 'popupParams' },
  },
  { name: 'a host without popups', launch: { missing: 'OpenPopup' } },
  {
    name: 'a server that responds with series, mixed letter case and null',
    server: { variants: ['series', 'capitals', 'nulls'] },
  },
  {
    name: 'a new user without settings, whose e-mail is not in Latin letters',
    server: { variants: ['unknown-user', 'nulls'], user: { email: 'анна@почта.рф' } },
  },
];

for (const { name, launch, server } of table) {
  test(`the calendar works with ${name}`, async ({ page, host, world }) => {
    const { client } = host;
    const byId = (id: string) => client.locator(`[data-test-id="${id}"]`);
    const agenda = byId('agenda-grid');
    const errors: Error[] = [];
    // Registered before the client opens, so that errors during startup are collected too. The
    // list is checked in the last step.
    page.on('pageerror', (error) => errors.push(error));
    await world.reset(server);
    // Messengers sign in with a token, not with the browser's session.
    if (launch?.source === 'konvo') await page.request.post('/account/logout');

    await host.open(launch);
    // This user is taken to the choice of public calendars first, and has to skip it to reach the
    // agenda.
    if (server?.variants?.includes('unknown-user')) {
      await client.getByText('Пропустить', { exact: true }).tap();
    }
    const lunch = 'Обед с Никитой';
    await expect(agenda.getByText(lunch)).toBeVisible();
    expect(await host.messages('onErrorOccurred')).toEqual([]);

    // Without a network, the stored events are shown.
    await expect.poll(async () => JSON.stringify(await host.messages('StoreDataV2'))).toContain(lunch);
    // Only the data requests fail. The page and its scripts still load, so the reload can succeed.
    await page.route(/graphql/, (route) => route.abort('internetdisconnected'));
    await page.reload();
    await expect(agenda.getByText(lunch)).toBeVisible();
    await page.unrouteAll();
    // Makes the client fetch again now that requests get through.
    await host.send('Poll');

    const openForm = async (hour: number) => {
      await host.send('OpenDayView', Date.now());
      const day = client.locator('[data-day] > div').first();
      // An hour is 102 pixels high, measured from the top of the day: 15 gives 1530, and 14.5
      // gives 1479 for half past two.
      await day.tap({ position: { x: 100, y: hour * 102 } });
      await expect(byId('form-small-create')).toBeVisible();
    };
    await openForm(15);
    await byId('summary-input').fill('Созвон с Леной');
    await byId('save-button').tap();
    await expect(client.locator('[data-day]').getByText('Созвон с Леной')).toBeVisible();

    await host.send('OpenAgendaView', Date.now());
    const openMeeting = async () => {
      // The exact match leaves out meetings whose longer titles begin with the same word. The
      // event is dispatched directly, so nothing that lies over the element can intercept it.
      await agenda.getByText('Планёрка', { exact: true }).first().dispatchEvent('click');
      // The user is the organizer, isn't listed as a guest, and can choose another calendar. No empty list shows as "0".
      await expect(byId('form-small-edit')).toContainText(/Вы — организатор\s*Пётр Козлов[^0]*ЛичныйРабота/);
    };
    const save = async (range: string) => {
      await byId('save-button').tap();
      await client.getByText(range).tap();
      await byId('popup-confirm-button').tap();
      await expect(byId('form-small-edit')).toBeHidden();
    };
    // Holds back the server's events, so that the second change relies on the response to the first one.
    const releaseEvents = await holdRequests(page, /FetchEvents/);
    // The first change sets the description of the whole series, and the second renames a single
    // meeting. If the second started from outdated data, the new description would be lost.
    await openMeeting();
    await byId('description-input').fill('Коротко');
    await save('Все события');
    await openMeeting();
    await byId('summary-input').fill('Планёрка с гостями');
    await save('Только это событие');
    releaseEvents();

    const invitation = client.locator('.zebra', { hasText: 'Собеседование' });
    await invitation.getByText('Иду', { exact: true }).tap();
    await expect(invitation).toHaveAttribute('data-test-id', /-accepted$/);

    // 36 hours from now, which always includes the whole of tomorrow morning.
    const tomorrowEvening = new Date(Date.now() + 36 * 3_600_000);
    const stored = await world.listEvents(new Date(), tomorrowEvening, 'title description status');
    // The renamed meeting must have kept the description from the first change. The one with the
    // director has a title of its own, and must have received the description without losing that
    // title.
    const expected = [
      { title: 'Планёрка с гостями', description: 'Коротко' },
      { title: 'Планёрка с директором', description: 'Коротко' },
      { title: 'Собеседование: младший аналитик', status: 'ACCEPTED' },
    ];
    // Other events and any order are accepted, and fields that aren't named are ignored.
    expect(stored).toEqual(expect.arrayContaining(expected.map((event) => expect.objectContaining(event))));

    await openForm(14.5);
    await host.send('BackPressed');
    await expect(byId('form-small-create')).toBeHidden();
    await host.send('BackPressed');
    // The first press closed the form, and the second finds nothing left to close, so the host is
    // told to leave. The last response is taken because the first press may have produced one too.
    await expect.poll(async () => (await host.messages('onBackPressed')).at(-1)).toEqual([true]);
    expect(errors).toEqual([]);
  });
}
