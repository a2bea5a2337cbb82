import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { useButtonPaint } from '../../component/UI/button/useButtonPaint';
import { Icon } from '../../component/UI/icon/Icon';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { playLabel } from './playAction';
import { type PlayRequest, usePlay } from './usePlay';

export interface PlayButtonProps extends PlayRequest {
  /** One of the page's layouts draws the label in a place of its own. */
  onContentPage?: boolean;
  /** It has a line to itself, whatever the theme does elsewhere. */
  isWide?: boolean;
}

/** Layouts whose play button is a disc on phones. */
const ROUND = new Set([0, 4]);

/** The page's one big button. */
export function PlayButton({ onContentPage, isWide, ...request }: PlayButtonProps) {
  const isDesktop = useIsDesktop();
  const { content } = request;
  const { playerPage, alias, icons } = useThemeConfig();
  const { primaryColor, iconColor } = useColorPalette();
  const { color } = useButtonPaint();
  const { press, refreshing, isBusy } = usePlay(request);

  const says = { accessibilityLabel: 'Play video', accessibilityRole: 'button', onPress: press } as const;
  const restricted = Boolean(content?.restricted);

  if (!isWide && !isDesktop && ROUND.has(playerPage ?? -1)) {
    const onDisc = readableOn(primaryColor, iconColor, SMALL_TEXT_CONTRAST);
    return (
      <Touchable
        {...says}
        disabled={restricted || refreshing}
        style={[styles.disc, { backgroundColor: primaryColor }, restricted && styles.off]}
      >
        {isBusy ? <Busy color={onDisc} /> : <Icon iconType="Ionicons" iconName="play" size={24} color={onDisc} style={styles.play} />}
      </Touchable>
    );
  }

  // A creator's page says the same of a film that was begun.
  const label = playLabel(isWide ? { isNews: content?.isNews } : content, alias.startWatching);
  return (
    <Button
      {...says}
      accessibilityValue={{ text: label }}
      type={restricted ? 'disabled' : undefined}
      disabled={restricted || refreshing}
      onContentPage={onContentPage}
      title={
        <ButtonLabel text={label} color={color}>
          {isBusy ? <Busy color={color} /> : <Icon name="playIcon" size={icons === 6 ? 34 : 24} color={color} />}
        </ButtonLabel>
      }
    />
  );
}

/** What the page's themed buttons say: a glyph and a word. */
export function ButtonLabel({ text, color, children }: { text: string; color: string; children: ReactNode }) {
  return (
    <View style={styles.label}>
      {children}
      <Text numberOfLines={2} style={[styles.words, { color }]}>
        {text}
      </Text>
    </View>
  );
}

const Busy = ({ color }: { color: string }) => (
  <View style={styles.busy}>
    <SpinnerAnimation type="Circle" size={24} color={color} />
  </View>
);

const styles = StyleSheet.create({
  disc: { width: 60, height: 60, borderRadius: 30, alignItems: 'center', justifyContent: 'center' },
  // The triangle's weight lies on its left.
  play: { marginLeft: 3 },
  off: { opacity: 0.5 },
  label: {
    minWidth: 160,
    maxWidth: '100%',
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  // Else one long word pushes the glyph out of the button.
  words: { flexShrink: 1, minWidth: 0, fontSize: 16 },
  busy: { width: 24, height: 24 },
});
