import InputView from '../InputGroup/InputView';
import { createWrapDecorator } from './decorators';

/** Wraps a text-like control in the kit's input frame, which gets the same props. */
export const inputable = createWrapDecorator(InputView);
