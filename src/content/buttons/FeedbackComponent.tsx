import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { outsideAddress } from '../../base/outsideAddress';
import { Icon } from '../../component/UI/icon/Icon';
import { HostedPage } from '../../component/UI/page/HostedPage';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useNavigate, useThemeConfig, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';
import { RouteNames } from '../../routes/RouteNames';

const GLYPH = { iconType: 'AntDesign', iconName: 'aliwangwang-o1', size: 24 } as const;

/** Opens the form in which the makers of an item ask what viewers think. An item without one has no such button. */
export function FeedbackComponent(props: ButtonConfig) {
  const navigate = useNavigate();
  const [isUser] = useUserAuthenticated();
  const { feedback } = useThemeConfig();
  const { iconColor, buttonColor, backgroundColor } = useColorPalette();
  const [isVisible, setIsVisible] = useState(false);
  const address = outsideAddress(props.content?.feedbackFormLink);
  if (!feedback || !address) return null;

  const close = () => setIsVisible(false);
  return (
    <>
      <BaseButton {...props} title="Feedback" glyph={GLYPH} onPress={() => (isUser ? setIsVisible(true) : navigate(RouteNames.LOGIN))} />
      <Modal visible={isVisible} animationType="slide" onRequestClose={close}>
        <SafeAreaView style={[styles.page, { backgroundColor }]}>
          <View style={styles.bar}>
            <Touchable accessibilityLabel="Close" onPress={close} style={[styles.close, { backgroundColor: buttonColor }]}>
              <Icon iconType="Entypo" iconName="cross" size={24} color={iconColor} />
            </Touchable>
          </View>
          <HostedPage address={address} title="Feedback" settings={{ bounces: false }} backgroundColor={backgroundColor} />
        </SafeAreaView>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { alignItems: 'flex-end', padding: 8 },
  close: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
