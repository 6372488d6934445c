/*
 * Runs the styling hook and the theme components in a real browser and checks computed styles,
 * because the outcome depends on media queries, sheet order and custom properties. The Sample
 * component shares one registered style module across the tests, and its style elements stay in
 * the page from one test to the next. Counts of them are therefore compared before and after a
 * step, not with a fixed number.
 */
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';
import { getDeclarations as getLightDeclarations } from '@tarnwick/orvelui-tokens/themes/calendar/cssVars/declarations';
import { getDeclarations as getDarkDeclarations } from '@tarnwick/orvelui-tokens/themes/calendarDark/cssVars/declarations';
import { Profiler } from 'react';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Button from '../Button/Button';
import Text from '../Text/Text';
import { createUseStyles } from './createUseStyles';
import type { ClassOverrides } from './styleTypes';
import { Responsive, ThemeProvider } from './theming';
import type { ResolvedTheme } from './types';

/**
 * One key depends on the theme and the other is constant, so a test can tell a theme change or an
 * override of one class from an effect on both.
 */
const useStyles = createUseStyles(
  (theme) => ({
    box: { height: theme.sizeFieldHeight.auto.value, color: theme.colorTextAccent.normal.value },
    inner: { width: 10 },
  }),
  'Sample',
);

function Sample({ classes }: { classes?: ClassOverrides }) {
  const { box, inner } = useStyles({ classes });
  return (
    <div className={box} data-testid="box">
      <div className={inner} data-testid="inner" />
    </div>
  );
}

/**
 * Takes the hook as a prop, so that a test can register its own style module and still call the
 * hook during a render.
 */
function Styled({ useStyles }: { useStyles: () => { box: string } }) {
  return <i className={useStyles().box} />;
}

const height = (element: Element) => getComputedStyle(element).height;
/**
 * The attribute holds the name passed to createUseStyles, so sheets of other modules are not
 * counted.
 */
const styleElements = () => document.querySelectorAll('style[data-korble="Sample"]').length;

// The body's custom properties and the window's width both affect resolved themes, so neither may
// leak into the next test.
afterEach(async () => {
  document.body.removeAttribute('style');
  await page.viewport(1024, 700);
});

describe('kit styles', () => {
  it('follow the window in mode "auto" and stay the same in any other', async () => {
    const screen = await render(
      <>
        <Sample />
        <Responsive mode="mobile">
          <Sample />
        </Responsive>
      </>,
    );
    // Elements come in document order: the first follows the window, the second sits in "mobile",
    // which maps to the mode "touch".
    const [auto, touch] = screen.getByTestId('box').elements();

    await page.viewport(768, 700);
    // Polls because the new width reaches the component through a media listener and another
    // render.
    await expect.poll(() => height(auto!)).toBe('40px');
    expect(height(touch!)).toBe('48px');

    // One pixel less crosses the breakpoint: 768 gives 40px and 767 gives 48px.
    await page.viewport(767, 700);
    await expect.poll(() => height(auto!)).toBe('48px');
  });

  it('are inserted once per viewport, however many components there are and however often they render', async () => {
    await render(<Sample />);
    // The first render has already inserted the sheet for this theme and viewport, so the later
    // ones must find it in the map.
    const before = styleElements();
    const screen = await render(<Sample />);
    await screen.rerender(
      <>
        <Sample />
        <Sample classes={{}} />
      </>,
    );
    expect(styleElements()).toBe(before);
  });

  it('are overridden by a class of the caller and by an application rule of equal specificity', async () => {
    document.head.insertAdjacentHTML('beforeend', '<style id="app">.mine { height: 7px }</style>');
    const screen = await render(<Sample classes={{ box: 'mine' }} />);
    const box = screen.getByTestId('box').element();
    // The caller's class replaces the generated one instead of being added to it.
    expect(box.className).toBe('mine');
    // Only "box" was overridden, so "inner" keeps its own class and the width of 10.
    expect(screen.getByTestId('inner').element().clientWidth).toBe(10);

    screen.getByTestId('inner').element().classList.add('mine');
    expect(height(screen.getByTestId('inner').element())).toBe('7px');
    document.getElementById('app')!.remove();
  });

  it('take the values of a plain theme as they are', async () => {
    // Created once, outside the function below, because converted and resolved themes are cached
    // by object identity.
    const small = { ...calendar, sizeFieldHeight: { regular: 30, compact: 20 } };
    const inBothThemes = (classes?: ClassOverrides) => (
      <>
        <ThemeProvider theme={calendar}>
          <Sample classes={classes} />
        </ThemeProvider>
        <ThemeProvider theme={small}>
          <Sample classes={classes} />
        </ThemeProvider>
      </>
    );
    const screen = await render(inBothThemes());
    // At the same width the second theme yields its compact value 20, not the regular 30.
    expect(screen.getByTestId('box').elements().map(height)).toEqual(['40px', '20px']);

    const before = styleElements();
    // The empty object changes the props and forces another render, but the theme objects stay the
    // same, so no sheet may be added.
    await screen.rerender(inBothThemes({}));
    expect(styleElements()).toBe(before);
  });

  it('mix state colours from the custom properties that the page has at the first call', async () => {
    document.body.style.cssText = '--orvelui--tone_value_focus: 0.2; --orvelui--tone_value_active: 0.08';
    const received = vi.fn<(theme: ResolvedTheme) => void>();
    // The style function runs when the sheet for a theme is first made, which lets the probe
    // capture the resolved theme.
    const useProbe = createUseStyles((theme) => {
      received(theme);
      return { box: {} };
    });
    // A new theme object, because the state functions of a theme keep the values from their first call.
    await render(
      <ThemeProvider theme={{ ...calendar }}>
        <Styled useStyles={useProbe} />
      </ThemeProvider>,
    );
    const [theme] = received.mock.lastCall!;
    // This first call reads the custom properties, and the remaining calls reuse what it read.
    // Active and focus return the 0.08 and 0.2 set on the body, while the disabled opacity equals
    // the default 0.48.
    expect(theme.stateHover('transparent')).toBe('rgba(0, 16, 61, 0.04)');
    expect(theme.stateActive('transparent')).toBe('rgba(0, 16, 61, 0.08)');
    expect(theme.stateFocus('transparent')).toBe('rgba(0, 16, 61, 0.2)');
    expect(theme.stateDisabled('#FFFFFF')).toBe('rgba(255, 255, 255, 0.48)');
  });

  it('follow the appearance of the page without rendering components again', async () => {
    const style = document.body.appendChild(document.createElement('style'));
    style.textContent = getLightDeclarations();
    const onRender = vi.fn();
    const { container } = await render(
      <Profiler id="kit" onRender={onRender}>
        <Text>text</Text>
        <Button primary>button</Button>
      </Profiler>,
    );
    const getColors = () => [
      getComputedStyle(container.querySelector('p')!).color,
      getComputedStyle(container.querySelector('button')!).backgroundColor,
    ];
    expect(getColors()).toEqual(['rgb(44, 45, 46)', 'rgb(0, 95, 249)']);

    style.textContent = getDarkDeclarations();
    // Reading computed styles makes the browser apply the new declarations at once, so no waiting
    // is needed here.
    expect(getColors()).toEqual(['rgb(231, 232, 234)', 'rgb(39, 117, 252)']);
    // Gives a render scheduled by the change a frame to happen before the profiler's calls are
    // counted.
    await new Promise(requestAnimationFrame);
    expect(onRender).toHaveBeenCalledOnce();
    style.remove();
  });
});
