type KeyEvent = Pick<KeyboardEvent, 'keyCode' | 'which' | 'shiftKey' | 'metaKey' | 'ctrlKey' | 'altKey'>;

/** The character codes of "Z" and "z". The first one is also the code of the key. */
const Z_CODES = [90, 122];

const isZWithCommand = (event: KeyEvent): boolean =>
  Z_CODES.includes(event.keyCode || event.which) && event.metaKey !== event.ctrlKey && !event.altKey;

export const isUndo = (event: KeyEvent): boolean => isZWithCommand(event) && !event.shiftKey;

export const isRedo = (event: KeyEvent): boolean => isZWithCommand(event) && event.shiftKey;
