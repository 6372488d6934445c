import { vi } from 'vitest';
import { getShiftToMorning, shiftDates } from './testClock';

shiftDates(getShiftToMorning());

// In ms. The default timeout of one second is too short on a busy machine.
const LIMIT = 10_000;
const { waitFor, waitUntil } = vi;
vi.waitFor = (callback, options = LIMIT) => waitFor(callback, options);
vi.waitUntil = (callback, options = LIMIT) => waitUntil(callback, options);
