/*
 * Checks in a real browser how a control wrapped by `withField` gets its surrounding field. The
 * control is a bare input, so label text, footers and the frame around it come from the wrappers.
 * Cases render it inside `Form`, outside it or inside a handwritten `FormField`, then read the
 * resulting text, DOM attributes and computed border colour.
 */
import { describe, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { inputable } from '../decorators/inputable';
import { withField } from '../decorators/withField';
import FormField, { type FormFieldProps } from './Field';
import Form from './Form';

interface ControlProps extends FormFieldProps {
  invalid?: boolean;
}

const Control = withField(
  inputable(({ id, testId, onClick }: ControlProps) => (
    <input id={id} data-test-id={testId} onClick={onClick} />
  )),
);

/**
 * Reads the computed colour from the input's direct parent, so it depends on the frame being
 * exactly one level above the input.
 */
const isInvalid = (container: Element) =>
  getComputedStyle(container.querySelector('input')!.parentElement!).borderTopColor === 'rgb(237, 10, 52)';

describe('FormField', () => {
  it('wraps a control in a form, with its label, error and information', async () => {
    const { container } = await render(
      <Form>
        <Control id="title" name="title" label="Название" errorMessage="Пусто" info="До 20 знаков" />
      </Form>,
    );
    expect(container.textContent).toBe('НазваниеПустоДо 20 знаков');
    // `labels` holds only labels the browser associates with the input, so this fails if the text
    // is shown but not linked.
    expect([...container.querySelector('input')!.labels!].map((label) => label.textContent)).toEqual([
      'Название',
    ]);
    const footers = [...container.querySelectorAll('[data-test-id$="-footer-text"]')];
    expect(footers.map((footer) => footer.getAttribute('data-test-id'))).toEqual([
      'error-footer-text',
      'info-footer-text',
    ]);
    expect(isInvalid(container)).toBe(true);
  });

  it('leaves id, test id and clicks to the control', async () => {
    const onClick = vi.fn();
    const { container } = await render(
      <Form>
        <Control id="title" testId="title" onClick={onClick} />
      </Form>,
    );
    container.querySelector('input')!.click();
    expect(onClick).toHaveBeenCalledOnce();
    // The selector matches either attribute, so one match means that the input carries both and no
    // wrapper repeats them.
    expect(container.querySelectorAll('#title, [data-test-id=title]')).toHaveLength(1);
  });

  it('is added neither outside a form nor inside another field', async () => {
    const { container } = await render(
      <>
        <Control label="outside" />
        <Form>
          <FormField label="by hand">
            <Control label="inside" />
          </FormField>
        </Form>
      </>,
    );
    expect(container.textContent).toBe('by hand');
  });

  // `invalid: false` wins over a message, and an empty message doesn't count as an error, while
  // `fieldError` needs no message.
  it.each<[string, ControlProps, boolean]>([
    ['an error without a message', { fieldError: true }, true],
    ['an empty error message', { errorMessage: '' }, false],
    ['an error message with `invalid: false`', { errorMessage: 'Пусто', invalid: false }, false],
  ])('sets the border colour of the frame for %s', async (_, props, expected) => {
    const { container } = await render(
      <Form>
        <Control {...props} />
      </Form>,
    );
    expect(isInvalid(container)).toBe(expected);
  });

  it('has no label in a compact form, unless its own compact is false', async () => {
    const { container } = await render(
      <Form compact>
        <Control label="a" info="b" />
        <Control label={<b>c</b>} compact={false} />
      </Form>,
    );
    // Label "a" is dropped but info "b" stays; "c" shows because the control's own
    // `compact={false}` overrides the form.
    expect(container.textContent).toBe('bc');
  });
});
