import { isTouch } from '../utils/source';

/** In bytes of UTF-8; the other lengths are in characters. */
export const TITLE_MAX_BYTE_LENGTH = 256;
export const LOCATION_MAX_INPUT_LENGTH = 1000;
export const DESCRIPTION_MAX_INPUT_LENGTH = 1000;

/** A field shows how many characters are left once there are this many or fewer. */
export const SYMBOLS_TO_SHOW_COUNTER = 15;

/** Outside the touch client, leaves room for the content above and below the form. */
export const getFormMaxHeight = () => (isTouch() ? 'auto' : 'calc(100vh - 292px)');
