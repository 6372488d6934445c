import { outlines } from '@tessaly/icons/outlines';

/** The icon of buttons that close a tooltip or remove an attached file. */
export default outlines(16, [
  {
    d: 'M8 7.12L11.93 3.18a0.63 0.63 0 0 1 0.89 0.89L8.88 8 12.82 11.93a0.63 0.63 0 0 1-0.89 0.89L8 8.88 4.07 12.82a0.63 0.63 0 0 1-0.89-0.89L7.12 8 3.18 4.07a0.63 0.63 0 0 1 0.89-0.89z',
  },
]);
