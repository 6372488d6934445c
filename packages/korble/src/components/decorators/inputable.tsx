import InputView from '../InputGroup/InputView';
import { createWrapDecorator } from './decorators';

/** Puts a text-like control into the kit's input frame, which gets the control's props too. */
export const inputable = createWrapDecorator(InputView);
