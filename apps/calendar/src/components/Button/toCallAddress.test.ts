/*
 * Checks which texts lead to a link and which give undefined.
 */
import { expect, it } from 'vitest';
import { toCallAddress } from './toCallAddress';

it.each([
  ['https://calls.example.com/1', 'https://calls.example.com/1'],
  [' HTTP://calls.example.com', 'HTTP://calls.example.com'],
  ['https://calls.example.com/1 Код доступа: 5', 'https://calls.example.com/1'],
  ['www.example.com/call', 'https://www.example.com/call'],
  ['javascript:alert(1)//https://example.com', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['//example.com', undefined],
  ['позвоню сама', undefined],
  ['', undefined],
])('%j leads to %j', (call, address) => {
  expect(toCallAddress(call)).toBe(address);
});
