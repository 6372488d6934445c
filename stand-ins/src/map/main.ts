import { GravlinMap } from './GravlinMap';
import { Marker } from './Marker';
import { Popup } from './Popup';

/** What a native app receives from the map screen. */
export interface NativeApp {
  /** Value of the evaluated script. */
  value: unknown;
  messages: Record<string, unknown>[];
  lines: string[];
}

const byId = (id: string) => document.getElementById(id)!;

/** Draws a pin. Returns it in the format that native apps send: a PNG as Base64, without the prefix of a data URL. */
function drawPin(): string {
  const canvas = Object.assign(document.createElement('canvas'), { width: 96, height: 96 });
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#e5484d';
  context.fill(new Path2D('M48 92C34 72 18 58 18 36a30 30 0 0 1 60 0c0 22-16 36-30 56z'));
  context.fillStyle = '#fff';
  context.fill(new Path2D('M36 36a12 12 0 0 1 24 0 12 12 0 0 1-24 0z'));
  return canvas.toDataURL('image/png').split(',')[1]!;
}

const png = drawPin();

/** Base64 of a list of markers around the centre of the map, spread in a spiral. */
const scatter = (count: number): string =>
  btoa(
    JSON.stringify(
      Array.from({ length: count }, (_, index) => ({
        id: `point ${index}`,
        image: png,
        alignment: 'bottom',
        coords: [
          37.6 + 0.0012 * Math.sqrt(index) * Math.cos(index * 2.4),
          55.75 + 0.0007 * Math.sqrt(index) * Math.sin(index * 2.4),
        ],
      })),
    ),
  );

/** An encoded polyline through a few streets. */
const route = btoa('_vuiiB_o|ufA_jAw`EgiBgw@_jA_dIgbCgw@_q@gqHw`E_jA');

const examples = [
  'controller.addMarker("a", [37.6, 55.75], png, "bottom")',
  'controller.moveMarker("a", [37.605 + Math.random() / 100, 55.752], true, null)',
  'controller.displayPopup("a", "<b>Tram 7</b><br>in 3 minutes")',
  'controller.setupCurrentLocationMarker()',
  'controller.setCurrentLocation([37.603, 55.748 + Math.random() / 500], 40, 30)',
  'controller.setFollowLocation(true)',
  'controller.setDriveMode(!controller.isDriveModeOn)',
  'controller.addPolylineSource(route, "way"); controller.addLayer("way", "way", "line", \'{"line-color": "#1f6ff9", "line-width": 6}\')',
  'controller.addCircleSource([37.6, 55.75], 400, 64, "area"); controller.addLayer("area", "area", "fill", \'{"fill-color": "#1f6ff9", "fill-opacity": 0.2}\')',
  'controller.addCluster(scatter(500), "cafes")',
  'controller.zoomIn(1, true)',
  'controller.changeStyle("dark")',
  'controller.removeLayer("no")',
];

const nativeApp: NativeApp = { value: undefined, messages: [], lines: [] };

const LONGEST_LIST = 100;

/** Types of the messages that are sent on every frame of a movement. */
const passing = ['move', 'zoom', 'rotate'];

/** Adds a line at the top of a list. Only keeps the last message of each type from the same movement. */
function list(id: string, text: string, name = ''): void {
  const parent = byId(id);
  for (const item of [...parent.children] as HTMLElement[]) {
    if (!passing.includes(item.title)) break;
    if (item.title !== name) continue;
    item.textContent = text;
    return;
  }
  parent.prepend(Object.assign(document.createElement('li'), { title: name, textContent: text }));
  if (parent.childElementCount > LONGEST_LIST) parent.lastElementChild?.remove();
}

/** Runs code as a classic script, like a web view does for its app, and returns the value of the last statement. */
// biome-ignore lint/security/noGlobalEval: only `eval` returns the value of the last statement
const evaluate = (code: string): unknown => window.eval(code);

function run(code: string): void {
  try {
    evaluate(code);
  } catch (error) {
    list('log', String(error));
  }
}

Object.assign(window, {
  nativeApp,
  png,
  scatter,
  route,
  Gravlin: { Marker, Popup },
  MapsMessageHandler: {
    postMessage(text: string) {
      const message = JSON.parse(text);
      nativeApp.messages.push(message);
      list('messages', text, message.type);
    },
  },
  LoggerHandler: {
    postMessage(text: string) {
      nativeApp.lines.push(text);
      list('log', text);
    },
  },
});

for (const code of examples) {
  const button = Object.assign(document.createElement('button'), { type: 'button', textContent: code });
  button.onclick = () => run(code);
  byId('examples').append(button);
}
byId('call').onsubmit = (event) => {
  event.preventDefault();
  run(String(new FormData(event.target as HTMLFormElement).get('code')));
};

const response = await fetch('/map/map-controller.js');
const script = await response.text();
if (!response.ok) throw new Error(script);
// Create the map only now, so that the script doesn't miss its `load` event.
Object.assign(window, { map: new GravlinMap(byId('map'), [37.6, 55.75], 14) });
nativeApp.value = evaluate(script);
byId('value').textContent = JSON.stringify(nativeApp.value);
