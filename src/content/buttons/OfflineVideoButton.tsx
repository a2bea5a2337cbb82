/*
 * Shows a download button for items that may be taken along, with a ring around its glyph while
 * the download is unfinished. The outer component decides whether there is a button at all; the
 * inner one follows the download and hands its press to the button.
 */
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { ProgressRing } from '../../component/UI/ProgressRing';
import { useColorPalette, useThemeConfig, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { isDownloadable } from '../../downloads/isDownloadable';
import { useDownload } from '../../downloads/useDownload';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';
import type { ContentRecord } from '../../services/records';

interface Props extends Partial<ButtonConfig> {
  content?: ContentRecord;
}

/** Takes the item along. Once it is on its way, a press leads to the downloads. */
export function OfflineVideoButton(props: Props) {
  const theme = useThemeConfig();
  const [isUser] = useUserAuthenticated();
  const { content } = props;
  if (!content || !isDownloadable(content, { theme, isUser, isNative: PlatformUtility.isNative() })) return null;
  // A component of its own, because useDownload needs an item and a hook can't be called after an
  // early return.
  return <DownloadButton {...props} content={content} />;
}

function DownloadButton({ content, buttonStyles, showTitle }: Props & { content: ContentRecord }) {
  const { status, progress, press } = useDownload(content);
  const { iconColor } = useColorPalette();
  const glyph = {
    iconType: 'MaterialIcons',
    iconName: status === 'downloaded' ? 'file-download-done' : 'file-download',
    size: 24,
  } as const;
  // Any status but 'downloaded' draws the ring, at 0 until progress is known. It lies over the
  // button and lets touches through, so presses still arrive.
  return (
    <BaseButton buttonStyles={buttonStyles} showTitle={showTitle} title="Download" glyph={glyph} onPress={press}>
      {status && status !== 'downloaded' && (
        <View pointerEvents="none" style={styles.ring}>
          <ProgressRing value={progress ?? 0} size={46} thickness={3} color={iconColor} showValue={false} />
        </View>
      )}
    </BaseButton>
  );
}

/**
 * Fills the button's area to centre the ring on it.
 */
const styles = StyleSheet.create({ ring: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' } });
