import { pickVariant } from '../../../base/pickVariant';
import { useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { BaseInput, type InputProps } from './BaseInput';
import { INPUT_LOOKS } from './inputLooks';

/** The app's text field in the look that the theme picks. */
export function Input(props: InputProps) {
  const { inputBoxStyle } = useThemeConfig();
  return <BaseInput {...props} look={pickVariant(INPUT_LOOKS, inputBoxStyle, INPUT_LOOKS[0])} />;
}
