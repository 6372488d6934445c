export { projectColors, socialColors } from './brandColors';
export { fontSizes } from './fontScale';
export { helpers } from './helpers';
