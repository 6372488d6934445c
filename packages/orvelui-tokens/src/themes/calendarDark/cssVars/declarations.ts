import { writeDeclarations } from '../../../processors/declarations';
import { calendarDark } from '../../calendarDark';

let text: string | undefined;

/** Returns the style sheet of the dark theme, which is generated on the first call. */
export const getDeclarations = () => {
  text ??= writeDeclarations(calendarDark);
  return text;
};
