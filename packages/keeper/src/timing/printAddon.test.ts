/*
 * Checks when the addon prints and which label and colour it picks, by spying on the console
 * methods.
 */
import { expect, it, vi } from 'vitest';
import { create } from './create';
import { printAddon } from './printAddon';

it('prints finished entries, coloured by their value', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const group = vi.spyOn(console, 'groupCollapsed').mockReturnValue();
  const tree = create({ addons: [printAddon({ badge: '🔅' })] });

  const paint = tree.group('pk-paint', 0, true);
  paint.add('first-paint', 0, 12);
  // The child has a parent, so it isn't printed until the group ends.
  expect(log).not.toHaveBeenCalled();
  paint.stop(812.5);
  expect(group).toHaveBeenCalledExactlyOnceWith('🔅pk-paint: %c812.500ms', 'font-weight:bold;color:#f00');
  expect(log).toHaveBeenCalledExactlyOnceWith('🔅first-paint: %c12.000ms', 'font-weight:bold;color:#333');

  // These have no parent, as 'pk-paint' is isolated, so each is printed at once in its own unit.
  // 20480 bytes make 20 KB, whose weight of 20 / 8 = 2.5 gives 'ccc'; 50 fps weigh 70 - 50 = 20,
  // which gives '333'.
  tree.add('size', 0, 20480, 'KB');
  tree.add('count', 0, 7, 'raw');
  tree.add('frames', 0, 50, 'fps');
  tree.add('mark', 0, 1, 'none');
  expect(log.mock.calls.slice(1)).toEqual([
    ['🔅size: %c20.000KB', 'font-weight:bold;color:#ccc'],
    ['🔅count: %c7', 'font-weight:bold;color:#666'],
    ['🔅frames: %c50.000fps', 'font-weight:bold;color:#333'],
    ['🔅mark%c', 'font-weight:bold;color:#ccc'],
  ]);
  vi.restoreAllMocks();
});
