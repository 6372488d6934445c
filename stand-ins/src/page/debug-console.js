// A console inside the page, for phones without one. Shows the last lines at the bottom of the screen.
window.debugConsole = {
  start() {
    const panel = document.createElement('pre');
    panel.style.cssText =
      'position: fixed; inset: auto 0 0; max-height: 30vh; margin: 0; overflow: auto; z-index: 2147483647;' +
      'background: #000c; color: #fff; font: 11px monospace; white-space: pre-wrap; pointer-events: none';
    document.addEventListener('DOMContentLoaded', () => document.body.append(panel));
    for (const level of ['log', 'warn', 'error']) {
      const write = console[level];
      console[level] = (...values) => {
        write.apply(console, values);
        panel.append(`${level}: ${values.map(String).join(' ')}\n`);
        while (panel.childNodes.length > 100) panel.firstChild.remove();
        panel.scrollTop = panel.scrollHeight;
      };
    }
  },
};
