import { useRef } from 'react';
import { readableOn } from '../base/colours';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { Fab } from '../component/UI/Fab';
import { Icon } from '../component/UI/icon/Icon';
import { requireUser } from '../core/hooks/requireUser';
import { useColorPalette, useThemeConfig, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { filePicker } from '../platform/filePicker';
import type { PickedFile } from '../platform/filePicker/contract';
import { network } from '../platform/network';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';

/** Whether this customer takes films from viewers, and this device sends them: phones do. */
export const useTakesUploads = () => Boolean(useThemeConfig().contentUploadButton) && !PlatformUtility.isWeb();

/** A device's chooser only proposes films: whoever insists can pick anything. */
const faultOf = ({ type, size }: PickedFile) =>
  type && !type.startsWith('video/')
    ? 'This is not a video. Please choose another file.'
    : !size && 'This file is empty. Please choose another one.';

/** Lets the viewer pick one film of their own. A press while the chooser is open is left out. */
export function usePickVideo(take: (file: PickedFile) => void) {
  const isPicking = useRef(false);
  return async () => {
    if (isPicking.current || !requireUser()) return;
    isPicking.current = true;
    try {
      if (!(await network.isConnected())) return Toast.showWarning('You are not connected to internet');
      const file = await filePicker.pick('video');
      const fault = file && faultOf(file);
      if (fault) Toast.showWarning(fault);
      else if (file) take(file);
    } catch (error) {
      console.error('The chooser failed:', error);
    } finally {
      isPicking.current = false;
    }
  };
}

/** Where a customer's viewers bring films of their own: picks one on the phone and opens the upload with it. */
export default function UploadButton({ home }: { home?: boolean }) {
  const navigation = useAppNavigation();
  const [isSignedIn] = useUserAuthenticated();
  const takesUploads = useTakesUploads();
  const { buttonColor, iconColor } = useColorPalette();
  const pick = usePickVideo((file) => navigation.navigate(RouteNames.UPLOAD, { file, home }));
  if (!isSignedIn || !takesUploads) return null;
  return (
    <Fab
      accessibilityLabel="Upload a video"
      backgroundColor={buttonColor}
      icon={<Icon iconType="MaterialIcons" iconName="file-upload" size={24} color={readableOn(buttonColor, iconColor)} />}
      onPress={() => void pick()}
    />
  );
}
