import { writeDeclarations } from '../../../processors/declarations';
import { calendar } from '../../calendar';

let text: string | undefined;

/** Returns the style sheet of the light theme, which is generated on the first call. */
export const getDeclarations = () => {
  text ??= writeDeclarations(calendar);
  return text;
};
