import type { AccessibilityRole } from 'react-native';
import { inBrowser } from '../../platform/target';

/** What a picture that can be pressed is called: browsers know it as a button. */
export const imageButton: AccessibilityRole = inBrowser ? 'button' : 'imagebutton';
