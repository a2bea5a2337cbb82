import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConfiguration, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { MessageDivider } from './MessageDivider';

type Provider = 'google' | 'facebook';

/** The buttons that the app has so far. */
const BUTTONS: Partial<Record<Provider, ComponentType>> = {};
const PROVIDERS: Provider[] = ['google', 'facebook'];

/** Ways in that need no password of the app's own, as the customer offers them. */
export function SocialLogins() {
  const { hideSocialLogin } = useThemeConfig().loginConfiguration;
  const social = useConfiguration()?.social;
  const buttons = PROVIDERS.flatMap((provider) => (social?.[provider] && BUTTONS[provider]) || []);
  if (hideSocialLogin || !buttons.length) return null;
  return (
    <View style={styles.block}>
      <MessageDivider message="Or use one of the following options" fontStyle={{ fontSize: 14 }} />
      <View style={styles.row}>
        {buttons.map((SocialButton, index) => (
          <SocialButton key={index} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { minWidth: 300, gap: 16 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
});
