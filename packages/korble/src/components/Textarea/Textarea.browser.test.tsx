/*
 * Checks in a real browser what depends on its caret and layout: typing into a controlled field,
 * and the height with `fit`.
 */
import { useState } from 'react';
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Form from '../Form/Form';
import Textarea from './Textarea';

function Comment() {
  const [text, setText] = useState('ac');
  return (
    <Form>
      <Textarea id="comment" name="comment" label="label" value={text} onChange={setText} info={`${text}!`} />
    </Form>
  );
}

// From "ac" with the caret at 1, the keys give "abc", "ab\nc" and "ab\nbc". Had the caret jumped
// to the end after the first key, the result would be "abc\nb".
it('keeps the caret when its owner updates `value` on each change', async () => {
  await render(<Comment />);
  const field = page.getByLabelText('label');
  await field.click();
  (field.element() as HTMLTextAreaElement).setSelectionRange(1, 1);
  await userEvent.keyboard('b{Enter}b');
  await expect.element(field).toHaveValue('ab\nbc');
  await expect.element(page.getByText('ab bc!')).toBeVisible();
});

it('fills its parent with `fit`, frame included', async () => {
  await render(
    <div style={{ height: 300 }}>
      <Textarea fit testId="field" />
    </div>,
  );
  // The frame takes 2 of the 300 px.
  expect(document.querySelector('[data-test-id="field"]')!.clientHeight).toBe(298);
});
