/*
 * Gathers the shared UI components under one import while putting off the loading of most of them.
 * The props come in as types, which leave no import behind at run time, and the components built
 * with onFirstUse name their module inside a function, so its require waits until that function is
 * called. The four plain re-exports load together with this module.
 */
import type { BadgeProps } from './badge/Badge';
import type { ButtonProps } from './button/Button';
import type { FabProps } from './Fab';
import type { ActionHeaderProps } from './header/ActionHeader';
import type { ScreenHeaderProps } from './header/ScreenHeader';
import type { IconProps } from './icon/Icon';
import type { SVGIconProps } from './icon/SVGIcon';
import type { InputProps } from './input/BaseInput';
import type { ModalProps } from './modal/Modal';
import { onFirstUse } from './onFirstUse';
import type { ToggleButtonProps } from './toggle/ToggleButton';

export { Toast } from '../../base/Toast';
export { Text } from '../../core/text/Text';
export { ImageComponent } from './image/ImageComponent';
export { Spinner } from './spinner/Spinner';

/**
 * What require returns has no type here, so the props type and the export's name must be kept in
 * step with the component's file by hand.
 */
export const ActionHeader = onFirstUse<ActionHeaderProps>(() => require('./header/ActionHeader').ActionHeader);
export const Badge = onFirstUse<BadgeProps>(() => require('./badge/Badge').Badge);
export const Button = onFirstUse<ButtonProps>(() => require('./button/Button').Button);
export const Fab = onFirstUse<FabProps>(() => require('./Fab').Fab);
export const Icon = onFirstUse<IconProps>(() => require('./icon/Icon').Icon);
export const Input = onFirstUse<InputProps>(() => require('./input/Input').Input);
export const Modal = onFirstUse<ModalProps>(() => require('./modal/Modal').Modal);
export const ScreenHeader = onFirstUse<ScreenHeaderProps>(() => require('./header/ScreenHeader').ScreenHeader);
export const SVGIcon = onFirstUse<SVGIconProps>(() => require('./icon/SVGIcon').SVGIcon);
export const SVGIconWeb = onFirstUse<SVGIconProps>(() => require('./icon/SVGIconWeb').SVGIconWeb);
export const ToggleButton = onFirstUse<ToggleButtonProps>(() => require('./toggle/ToggleButton').ToggleButton);
