/*
 * Builds one card with the texts of the theme's `adultAppConfig` and the colours of its palette,
 * and hands the answer to `handleAgree` or `handleDisagree`. It never hides itself: `visible`
 * belongs to its owner. The only state kept here is the tick, which decides whether Ok can be
 * pressed. The finished card is placed either straight on the backdrop, on iOS, or in a `Window`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn } from '../../../base/colours';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { formStyles } from '../../../core/form';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Button } from '../button/Button';
import { Icon } from '../icon/Icon';
import { Touchable } from '../Touchable';
import { Window } from './Window';

interface Props {
  visible: boolean;
  handleAgree: () => void;
  /** Also the phone's own back key. */
  handleDisagree: () => void;
  /** The viewer ticks a box before agreeing. */
  showCheckBox?: boolean;
  showHeading?: boolean;
}

/** Asks whether the viewer is old enough. Whoever shows it decides what comes of the answer. */
export function AgeVerificationModal({ visible, handleAgree, handleDisagree, showCheckBox = true, showHeading = true }: Props) {
  const styles = useStyles();
  // A theme without `adultAppConfig` leaves both texts empty. The box is still announced then, by
  // its fallback label 'I am 18 or older'.
  const { globalMessage = '', contentMessage = '' } = useThemeConfig().adultAppConfig ?? {};
  const { backgroundColor, primaryColor, textColor, buttonColor } = useColorPalette();
  const [isTicked, setIsTicked] = useState(false);
  // With the box shown, `isTicked` starts false and Ok stays disabled until the box is pressed.
  // With `showCheckBox` false this is `false || true`, and Ok is free at once.
  const mayAgree = isTicked || !showCheckBox;
  // `||` replaces an empty colour as well as an absent one. Text and icon are both fitted to this
  // ground, so the card has to be painted with the same value.
  const ground = primaryColor || 'lightgrey';
  const color = readableOn(ground, textColor);

  const card = (
    <View style={styles.middle}>
      <View accessibilityViewIsModal style={[styles.card, { backgroundColor: ground }]}>
        {showHeading && (
          <Text bold accessibilityRole="header" style={[styles.heading, { color }]}>
            Maturity 18+
          </Text>
        )}
        <Text style={[styles.message, { color }]}>{globalMessage}</Text>
        {showCheckBox ? (
          <Touchable
            accessibilityRole="checkbox"
            accessibilityState={{ checked: isTicked }}
            aria-checked={isTicked}
            accessibilityLabel={contentMessage || 'I am 18 or older'}
            onPress={() => setIsTicked(!isTicked)}
            style={styles.choice}
          >
            <Icon
              iconType="MaterialIcons"
              iconName={isTicked ? 'check-box' : 'check-box-outline-blank'}
              size={20}
              color={readableOn(ground, buttonColor)}
            />
            <Text bold style={[styles.choiceText, { color }]}>
              {contentMessage}
            </Text>
          </Touchable>
        ) : (
          <Text bold style={[styles.message, { color }]}>
            {contentMessage}
          </Text>
        )}
        <View style={styles.buttons}>
          <View style={styles.button}>
            <Button title="Cancel" titleSize={20} onPress={handleDisagree} />
          </View>
          <View style={styles.button}>
            <Button title="Ok" titleSize={20} disabled={!mayAgree} type={mayAgree ? undefined : 'disabled'} onPress={handleAgree} />
          </View>
        </View>
      </View>
    </View>
  );

  // Outside iOS this view stays drawn while `visible` is false, so its colour has to turn
  // transparent or it would hide the page.
  const backdrop = [StyleSheet.absoluteFill, styles.backdrop, { backgroundColor: visible ? backgroundColor || 'black' : 'transparent' }];
  // A window over a window keeps iOS from turning the screen.
  if (PlatformUtility.isIOS()) return visible && <View style={backdrop}>{card}</View>;
  return (
    <View style={backdrop}>
      <Window transparent visible={visible} label="Maturity 18+" animationType="fade" onRequestClose={handleDisagree}>
        {card}
      </Window>
    </View>
  );
}

/**
 * `choiceText` takes the width that the icon leaves, so a long text wraps beside the box and
 * doesn't run past the card.
 */
const useStyles = formStyles((isDesktop) => ({
  backdrop: { zIndex: 10000 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: !isDesktop ? '90%' : 600, padding: 10, borderRadius: 20 },
  heading: { marginVertical: 10, fontSize: 18, textAlign: 'center' },
  message: { fontSize: 16, lineHeight: 22, textAlign: 'justify', padding: 6 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 6 },
  choiceText: { flex: 1, fontSize: 14 },
  buttons: { flexDirection: 'row', alignSelf: 'center', minWidth: 280 },
  button: { minWidth: 110, margin: 10 },
}));
