/*
 * Mounts a `View` by a click and checks which of its three callbacks later clicks reach. All of
 * them write to the shared `report` mock, so its call list also proves their order and that no
 * click is reported twice.
 */
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import View from './View';

const report = vi.fn();

function Opener() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        open
      </button>
      {isOpen && (
        <View
          className="view"
          onClickSelf={() => report('self')}
          onClickInside={() => report('inside')}
          onClickOutside={() => report('outside')}
        >
          <b>child</b>
        </View>
      )}
    </>
  );
}

it('distinguishes clicks on it, in it and outside it, and ignores the click that opened it', async () => {
  const { container, getByText } = await render(<Opener />);
  await getByText('open').click();
  await expect.element(getByText('child')).toBeVisible();
  // Fails if the document listener is added while the opening click is still bubbling.
  expect(report).not.toHaveBeenCalled();

  container.querySelector<HTMLElement>('.view')!.click();
  container.querySelector('b')!.click();
  document.body.click();
  expect(report.mock.calls).toEqual([['self'], ['inside'], ['outside']]);
});
