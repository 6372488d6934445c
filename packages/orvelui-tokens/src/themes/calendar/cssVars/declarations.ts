import { writeDeclarations } from '../../../processors/declarations';
import { calendar } from '../../calendar';

let text: string | undefined;

/** The style sheet of the light theme, written when it is first asked for. */
export const getDeclarations = () => {
  text ??= writeDeclarations(calendar);
  return text;
};
