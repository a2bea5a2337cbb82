import { BaseInput, type InputProps } from './BaseInput';
import { INPUT_LOOKS } from './inputLooks';

/** The outlined text field, for screens that keep one look under every theme. */
export const Input1 = (props: InputProps) => <BaseInput {...props} look={INPUT_LOOKS[1]!} />;
