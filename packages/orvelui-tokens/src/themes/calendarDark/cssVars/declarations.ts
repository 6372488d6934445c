import { writeDeclarations } from '../../../processors/declarations';
import { calendarDark } from '../../calendarDark';

let text: string | undefined;

/** The style sheet of the dark theme, written when it is first asked for. */
export const getDeclarations = () => {
  text ??= writeDeclarations(calendarDark);
  return text;
};
