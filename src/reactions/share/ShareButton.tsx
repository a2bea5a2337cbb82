/*
 * Draws a share button in one of three forms, all with the same `press`. A press starts a short
 * timer; when it runs out, `getShareOptions` gathers the app's address and names and the item's
 * key and title, `shareOptionsGenerator` turns them into what is shared, and `SharedWidget` opens
 * it. The app's settings are read only then, so they are those of that moment and not of the last
 * render.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { absoluteAddress } from '../../base/settings';
import { PictureButton } from '../../component/UI/button/PictureButton';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { BaseButton, type ButtonConfig } from '../BaseButton';
import { SharedWidget } from './SharedWidget';
import { SHARE_KINDS, type SharedItem, type ShareKind, shareOptionsGenerator } from './shareOptions';

/** Audio and news items carry their whole key as `id`. */
type Keyed<Item> = Item & { id?: string };

interface Props extends Partial<Omit<ButtonConfig, 'content'>>, Partial<Record<ShareKind, boolean>> {
  content?: Keyed<ContentRecord>;
  newsContent?: Keyed<Pick<ContentRecord, 'title' | 'customShareMessage'>>;
  customShareButton?: () => ReactNode;
  /** A disc, for the corner of a picture. */
  cornerShare?: boolean;
  /** The title stands beside the glyph. */
  isTitle?: boolean;
}

/** Presses within this time share once. */
const BURST = 100;
const GLYPH = { iconType: 'MaterialIcons', iconName: 'share' } as const;

/**
 * Say `contentId` is `v-ferry-x` and the item's `id` is `v-ferry-mix`: news and audio share the
 * second, the other kinds the first. A news or audio item without an `id` falls back to
 * `contentId`.
 */
function sharedItem(kind: ShareKind | undefined, { content, newsContent, contentId }: Props): SharedItem {
  const item = kind === 'isNews' ? (newsContent ?? content) : content;
  const key = kind === 'isNews' || kind === 'isAudio' ? (item?.id ?? contentId) : contentId;
  return { key, title: item?.title, customShareMessage: item?.customShareMessage };
}

function getShareOptions(props: Props) {
  const { configuration, themeConfig } = DataContext.get();
  // When several kinds are set, the order of `SHARE_KINDS` decides. With none set, `kind` is
  // undefined and the item goes by `contentId`.
  const kind = SHARE_KINDS.find((kind) => props[kind]);
  const app = {
    url: absoluteAddress(configuration?.appUrl || '/'),
    name: configuration?.appName ?? '',
    alias: themeConfig?.alias,
    shareOnlyUrl: themeConfig?.shareOnlyUrl,
  };
  return shareOptionsGenerator(app, kind, sharedItem(kind, props));
}

/** Sends a link to the item through the system's share sheet. */
export function ShareButton(props: Props) {
  const { customShareButton, cornerShare, isTitle, buttonStyles } = props;
  const title = useThemeConfig().alias.share || 'Share';
  const { textColor } = useColorPalette();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Reads the timer at unmount, so the latest one is cancelled and a share still waiting is
  // dropped.
  useEffect(() => () => clearTimeout(timer.current), []);

  const press = () => {
    // Each press starts the wait anew: presses at 0 and 60 ms share once, at 160 ms.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void SharedWidget.open(getShareOptions(props)), BURST);
  };

  // `customShareButton` goes before `cornerShare`, and `isTitle` has no effect on either.
  if (customShareButton) {
    return (
      <Touchable accessibilityLabel={title} onPress={press}>
        {customShareButton()}
      </Touchable>
    );
  }
  if (cornerShare) {
    return <PictureButton accessibilityLabel={title} icon={GLYPH} onPress={press} />;
  }
  return (
    <BaseButton {...props} title={title} glyph={GLYPH} onPress={press}>
      {isTitle && (
        <Text
          style={{ fontSize: 15, color: readableOn(StyleSheet.flatten(buttonStyles)?.backgroundColor, textColor, SMALL_TEXT_CONTRAST) }}
        >
          {title}
        </Text>
      )}
    </BaseButton>
  );
}
