import { request } from 'node:http';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { FileCloud } from '../FileCloud';
import { type StandIns, startStandIns } from '../index';

let server: StandIns;
let authorization: string;
beforeAll(async () => {
  server = await startStandIns({ mode: 'built' });
  const token = await fetch(`${server.origin}/host/token?scheme=Bearer`, { method: 'POST' });
  authorization = `Bearer ${await token.text()}`;
});
afterAll(() => server.close());

const reset = (set: string) =>
  fetch(`${server.origin}/__stand-ins/reset`, { method: 'POST', body: JSON.stringify({ set }) });
beforeEach(() => reset('default'));

/**
 * Parses the body whatever the HTTP status is, so a refusal comes back as a value to compare and
 * doesn't throw.
 */
async function callCloud(method: string, path: string, body?: string) {
  const url = `${server.origin}/cloud-api/api/v1${path}`;
  const response = await fetch(url, { method, body, headers: { authorization } });
  return response.json();
}

const folder = encodeURIComponent('Календарь');
const upload = (name: string, body = 'text') =>
  callCloud('PUT', `/private/create/${folder}/${encodeURIComponent(name)}`, body);

/** Sends a file piece by piece, as a browser does. */
async function uploadZeros(name: string, megabytes: number) {
  // The name goes into the address unencoded here, so it must be URL-safe, such as film.mp4.
  const url = `${server.origin}/cloud-api/api/v1/private/create/${folder}/${name}`;
  const piece = Buffer.alloc(1024 ** 2);
  const sending = request(url, { method: 'PUT', headers: { authorization } });
  // The listeners are attached before the body is sent. Node discards a response that nobody
  // listens for, and an early connection error would otherwise go unhandled.
  const answer = new Promise<Readable>((resolve, reject) =>
    sending.on('response', resolve).on('error', reject),
  );
  // Repeats one buffer of 1 MiB by reference, so 600 pieces need the memory of one.
  await pipeline(Readable.from(Array(megabytes).fill(piece)), sending);
  return JSON.parse((await (await answer).toArray()).join(''));
}

test('the cloud creates, publishes and deletes files once the licence is accepted', async () => {
  // Replaces the default set from beforeEach, because this test must start with an unaccepted
  // licence and no folders.
  await reset('empty');
  const blocked = { error: 'CONDITION/BLOCKED' };
  expect(await callCloud('POST', `/private/mkdir/${folder}`, '{}')).toEqual(blocked);
  expect(await upload('a.txt')).toEqual(blocked);
  expect(await callCloud('GET', '/user/info')).toMatchObject({ agreed_la: false });
  await callCloud('POST', '/user/agree-la', '{}');
  expect(await callCloud('GET', '/user/info')).toMatchObject({ agreed_la: true });

  expect((await callCloud('GET', '/private/list/')).list).toEqual([]);
  await callCloud('POST', `/private/mkdir/${folder}`, '{}');
  expect((await callCloud('GET', '/private/list/')).list).toMatchObject([
    { kind: 'folder', name: 'Календарь' },
  ]);

  const { name } = await upload('50 % & more.txt');
  expect(name).toBe('50 % & more.txt');
  const path = `${folder}/${encodeURIComponent(name)}`;
  const { url } = await callCloud('POST', `/private/share/${path}`, '{}');
  // The name has a percent sign to test the decoding of paths, and an ampersand that must be
  // escaped in the HTML of the public page.
  expect(await (await fetch(url)).text()).toContain('50 % &#38; more.txt');
  expect(await callCloud('GET', `/private/list/${path}`)).toMatchObject({
    kind: 'file',
    size: 4,
    link: { url },
  });
  await callCloud('POST', `/private/delete/${path}`, '{}');
  expect((await fetch(url)).status).toBe(404);
});

test('a taken name gets a number, and nothing is overwritten', async () => {
  // The default set already has a file with this name, so even the first upload gets a number. The
  // awaits run one after the other, which makes the numbers predictable.
  const names = [await upload('План на квартал.pdf'), await upload('План на квартал.pdf')];
  expect(names).toMatchObject([{ name: 'План на квартал (1).pdf' }, { name: 'План на квартал (2).pdf' }]);
  const { list } = await callCloud('GET', `/private/list/${folder}`);
  // Each upload has 4 bytes, so the old size proves that the original file is untouched.
  expect(list).toContainEqual(expect.objectContaining({ name: 'План на квартал.pdf', size: 1_482_240 }));
});

test('rejects invalid requests with its own codes, and unknown tokens like the other services', async () => {
  expect(await upload('a'.repeat(256))).toEqual({ error: 'CONDITION/NAMETOOLONG' });
  // A file of 8 GiB fills the storage completely, so a single further byte must fail.
  const full = new FileCloud('', [{ filename: 'film.mp4', url: '', size: 8 * 1024 ** 3 }]);
  expect(() => full.createFile('/Календарь/a.txt', 1)).toThrow('CONDITION/OVERQUOTA');
  const info = await fetch(`${server.origin}/cloud-api/api/v1/user/info`);
  expect(await info.json()).toEqual({ status: 403, body: 'token' });
});

test('a file that is too large for a string is accepted, and only its size is kept', async () => {
  // 600 MiB are 629,145,600 bytes, which is more than the longest string V8 can create.
  expect(await uploadZeros('film.mp4', 600)).toMatchObject({ name: 'film.mp4', size: 600 * 1024 ** 2 });
  const log = await (await fetch(`${server.origin}/__stand-ins/log`)).json();
  expect(log.at(-1)).toMatchObject({ method: 'PUT', body: { size: 600 * 1024 ** 2 } });
});
