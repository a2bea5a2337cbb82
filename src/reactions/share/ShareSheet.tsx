/*
 * Offers WhatsApp, Telegram, copying and the system's own sheet, and on iOS only the last. The
 * first two ask `getShareOption` for the message, hand it to the app and then close the sheet.
 * Copying takes the link out of the same message and leaves the sheet open. While a message is
 * being sent, `disabled` blocks the rows.
 */
import { useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Icon } from '../../component/UI/icon/Icon';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { SheetHandle } from '../../component/UI/sheet/SheetHandle';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, RAIL_WIDTH } from '../../core/form';
import { useIsSidebarEnabled } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { clipboard } from '../../platform/clipboard';
import { share } from '../../platform/share';
import type { Shared, ShareTarget } from '../../platform/share/contract';

interface Props {
  visible: boolean;
  oncloseHandler: () => void;
  /** Opens the system's own sheet. */
  openShareHandler: () => void;
  /**
   * May give a plain value or a promise. It is awaited inside a `try` in both places, so its
   * failure is caught too.
   */
  getShareOption: () => Shared | Promise<Shared>;
}

/**
 * Stops at the first white space: `Look: link !` gives the link without the mark, but a full stop
 * right behind the link would be copied with it. The wording of the message has to leave a space
 * there.
 */
const LINK = /https?:\/\/\S+/;

/** The few ways to share that most viewers want; the system's sheet has the others. */
export function ShareSheet({ visible, oncloseHandler, openShareHandler, getShareOption }: Props) {
  const styles = useStyles();
  // In the middle of what the rail leaves, as is the film that it lies on.
  const left = useIsSidebarEnabled() ? RAIL_WIDTH / 2 : 0;
  const [disabled, setDisabled] = useState(false);
  const [copied, setCopied] = useState(false);

  const sendTo = async (target: ShareTarget) => {
    setDisabled(true);
    try {
      const { message, url } = await getShareOption();
      await share.sendTo(target, target === 'whatsapp' ? { message, url } : { message });
      // Reached only when `sendTo` resolved; a rejection skips it and leaves the sheet open.
      oncloseHandler();
    } catch {
      // Without the app the sheet stays, with its other ways.
    } finally {
      setDisabled(false);
    }
  };

  const copy = async () => {
    try {
      const link = LINK.exec((await getShareOption()).message)?.[0];
      // Without a link nothing is copied and the label stays as it was.
      if (!link) return;
      await clipboard.copy(link);
      // Not set back, so the row says Copied for as long as this component stays mounted.
      setCopied(true);
    } catch (error) {
      console.error('The link could not be copied:', error);
    }
  };

  // More Options has to stay last, since iOS takes `rows.slice(-1)`. The glyph names serve as
  // React keys, so they must differ from each other.
  const rows = [
    { name: 'Whatsapp', iconType: 'Ionicons', iconName: 'logo-whatsapp', onPress: () => void sendTo('whatsapp') },
    { name: 'Telegram', iconType: 'FontAwesome', iconName: 'telegram', onPress: () => void sendTo('telegram') },
    {
      name: copied ? 'Copied' : 'Copy',
      iconType: 'Ionicons',
      iconName: copied ? 'checkmark-done-sharp' : 'copy',
      onPress: () => void copy(),
    },
    { name: 'More Options', iconType: 'Ionicons', iconName: 'ellipsis-horizontal-outline', onPress: openShareHandler },
  ] as const;

  return (
    <ActionSheet
      visible={visible}
      label="Share"
      closeHandler={oncloseHandler}
      actionSheetStyle={[styles.sheet, { left }]}
      renderItem={() => (
        <>
          <SheetHandle onPull={oncloseHandler} color="#c4c4c4">
            <Text selectable={false} style={styles.heading}>
              *Share
            </Text>
          </SheetHandle>
          {(PlatformUtility.isIOS() ? rows.slice(-1) : rows).map(({ name, onPress, ...glyph }) => (
            <Touchable key={glyph.iconName} disabled={disabled} onPress={onPress} style={styles.row}>
              <Icon {...glyph} size={24} color={GREY} />
              <Text style={styles.name}>{name}</Text>
            </Touchable>
          ))}
        </>
      )}
    />
  );
}

/**
 * Can stand below the component that uses it, because it is read there at rendering, after the
 * module has run.
 */
const GREY = '#6b6b6b';
const useStyles = formStyles((isDesktop) => ({
  sheet: {
    width: isDesktop ? 350 : '100%',
    padding: 16,
    paddingTop: 6,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '#ffffff',
  },
  heading: { marginTop: 2, marginBottom: 12, fontSize: 20, color: GREY },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { fontSize: 15, color: '#000000' },
}));
