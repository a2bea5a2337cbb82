/*
 * Draws one row inside HeaderFrame: a round logo of fixed size, then a box that takes the width
 * left over and holds the channel strip while showChannelTabs is set.
 */
import { StyleSheet, View } from 'react-native';
import { HeaderFrame } from '../HeaderFrame';
import { HeaderLogo } from '../HeaderLogo';
import type { HeaderProps } from '../HeaderProps';
import { Tabs } from '../Tabs';
import { useLogos } from '../useLogos';

/** Nothing but the logo and, beside it, the channels. */
export default function Header3({ showChannelTabs, changeChannel, saveHomeChannelId }: HeaderProps) {
  const { logoUrl } = useLogos();
  // The strip stands in the bar itself, so the frame is given none of the channel props.
  return (
    <HeaderFrame>
      <View style={styles.bar}>
        <HeaderLogo uri={logoUrl} shape={styles.logo} brandingStyle={styles.branding} />
        <View style={styles.channels}>
          {showChannelTabs && <Tabs changeChannel={changeChannel} saveHomeChannelId={saveHomeChannelId} />}
        </View>
      </View>
    </HeaderFrame>
  );
}

/**
 * In a browser minWidth 0 lets the channels' box become narrower than its content, so a long strip
 * can't push the row wider.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', marginVertical: 10, minHeight: 50 },
  logo: { width: 50, height: 50, borderRadius: 50, marginRight: 8 },
  branding: { paddingHorizontal: 10 },
  channels: { flex: 1, minWidth: 0 },
});
