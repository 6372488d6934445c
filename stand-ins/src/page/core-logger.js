// The portal's error logger, reduced to what the pages use. Passes every error to its reporters.
window.coreLogger = {
  errors: { opts: {}, rules: { set() {}, priority() {} } },
  pkg: {},
  reporters: [],
  start({ reporters, errors }) {
    this.reporters = reporters;
    this.errors.opts = { errors };
    window.addEventListener('error', ({ error, message }) => this.dispatchError(error ?? message));
    window.addEventListener('unhandledrejection', ({ reason }) => this.dispatchError(reason));
  },
  dispatchError(error, detail, rule) {
    for (const report of this.reporters) report(error, detail, rule);
  },
};
