import type { ComponentType } from 'react';
import { View } from 'react-native';
import { BackgroundUI } from '../auth/form/BackgroundUI';
import { PackageShapes } from '../checkout/packages/PackageShapes';
import { Header } from '../chrome/header/Header';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { useColumn } from '../component/UI/useColumn';
import { BannerShapes } from '../content/banner/BannerShapes';
import { useIsDesktop } from '../core/form';
import { useIconText } from '../core/hooks/ThemeHooks';
import { UprightShapes } from '../reels/upright/UprightShapes';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { ScreenName } from '../routes/RouteParams';
import { SearchShapes } from '../search/SearchShapes';

function Title() {
  const navigation = useAppNavigation();
  return (
    <>
      {useIsDesktop() && <Header navigation={navigation} showChannelTabs={false} />}
      <BannerShapes />
    </>
  );
}

function Packages() {
  const column = useColumn();
  return (
    <>
      <View style={column.content}>
        <ScreenHeader title={useIconText('subscriptions') || 'Subscriptions'} />
      </View>
      <PackageShapes />
    </>
  );
}

const SHAPES: Partial<Record<ScreenName, ComponentType>> = {
  [RouteNames.CONTENT]: Title,
  [RouteNames.SEARCH]: SearchShapes,
  [RouteNames.PACKAGES]: Packages,
  [RouteNames.REELS]: UprightShapes,
};

/** These steps have one ground, which goes on while the next one comes: also the form's, or the picture would flash up. */
const SIGN_IN: readonly ScreenName[] = [RouteNames.LOGIN, RouteNames.OTP, RouteNames.SET_PASSWORD];
/** About that of a password's step. */
const FORM_HEIGHT = 180;

/** Stands for a screen until its code has come, with what that begins with in its place. */
export default function ScreenShapes({ name }: { name: ScreenName }) {
  if (SIGN_IN.includes(name)) {
    return (
      <BackgroundUI>
        <View style={{ height: FORM_HEIGHT }} />
      </BackgroundUI>
    );
  }
  const Shapes = SHAPES[name];
  return Shapes ? (
    <LinearGradientWidget>
      <Shapes />
    </LinearGradientWidget>
  ) : null;
}
