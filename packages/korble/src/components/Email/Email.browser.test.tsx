/*
 * Checks how an email field splits its value into a login input and a domain select, and how it
 * joins them again. `Field` holds the value, so each change comes back as a prop, and uses the
 * touch mode, where the domains are a native `select`. A missing `select` means that the whole
 * address is in one input.
 */
import { useState } from 'react';
import { beforeEach, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Responsive } from '../theming/theming';
import Email, { type EmailProps } from './Email';

/**
 * Holds new values as strings and the visibility of the domains as booleans in one list, so their
 * order can be compared as well.
 */
const reports: unknown[] = [];

beforeEach(() => {
  reports.length = 0;
});

function Field({ value: initial = '', ...props }: EmailProps) {
  const [value, setValue] = useState(initial);
  const handleChange = (next: string) => {
    reports.push(next);
    setValue(next);
  };
  return (
    <Responsive mode="touch">
      <Email
        testId="email"
        domains={['@mail.example', '@post.example']}
        onDomainsShowChange={(isShown) => reports.push(isShown)}
        {...props}
        value={value}
        onChange={handleChange}
      />
    </Responsive>
  );
}

const getInput = () => document.querySelector('input')!;
const getDomains = () => document.querySelector('select');

async function type(keys: string, caret = getInput().value.length) {
  getInput().focus();
  // Browsers throw when the selection of an input of type `email` is set, so the caret is placed
  // just in text inputs.
  if (getInput().type === 'text') getInput().setSelectionRange(caret, caret);
  await userEvent.keyboard(keys);
}

// An undefined domain stands for a single input. With `strictDomains` the select stays: a value
// without a domain gets the first one, and an unlisted domain is kept.
it.each<[EmailProps, login: string, domain: string | undefined]>([
  [{}, '', '@mail.example'],
  [{ value: 'anna@post.example' }, 'anna', '@post.example'],
  [{ value: 'anna@else.example' }, 'anna@else.example', undefined],
  [{ value: 'anna' }, 'anna', undefined],
  [{ value: 'anna', strictDomains: true }, 'anna', '@mail.example'],
  [{ value: 'anna@else.example', strictDomains: true }, 'anna', '@else.example'],
])('with %o shows the login "%s" and the domain %s', async (props, login, domain) => {
  await render(<Field {...props} />);
  expect([getInput().value, getDomains()?.value]).toEqual([login, domain]);
});

it('joins the login with the chosen domain', async () => {
  await render(<Field value="a@mail.example" />);
  await userEvent.selectOptions(getDomains()!, '@post.example');
  // The login goes from `a` to `an`, `a` and empty; the last report is the domain alone.
  await type('n{Backspace}{Backspace}');
  expect(reports).toEqual(['a@post.example', 'an@post.example', 'a@post.example', '@post.example']);
});

it('becomes one input when "@" is typed and turns back when it is deleted, without moving the caret', async () => {
  await render(<Field value="anna@mail.example" />);
  const input = getInput();
  // Typed after the second letter of `anna`, so the value passes through `an@na`, where the select
  // disappears.
  await type('@x', 2);
  expect([input.value, getDomains()]).toEqual(['an@xna', null]);
  expect(reports).toEqual(['an@na', false, 'an@xna']);

  await userEvent.keyboard('{Backspace}{Backspace}yz');
  expect([input.value, getDomains()?.value]).toEqual(['anyzna', '@mail.example']);
  // Deleting `x` gives `an@na`; deleting `@` brings the select back and then reports the joined
  // address. The slice leaves out the reports for `y` and `z`.
  expect(reports.slice(3, 6)).toEqual(['an@na', true, 'anna@mail.example']);
  // The input must remain the same element through both changes, or the focus would be lost.
  expect(document.activeElement).toBe(input);
});

it('ignores "@" with strictDomains', async () => {
  await render(<Field value="anna@post.example" strictDomains />);
  await type('@x', 2);
  // The `@` is dropped, but `x` still lands at the caret, giving `anxna`.
  expect([getInput().value, reports.at(-1)]).toEqual(['anxna', 'anxna@post.example']);
});
