import { useState } from 'react';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';
import { useCastSession } from './castSession';
import { ChromeCastDevices } from './ChromeCastDevices';

const GLYPH = { iconType: 'FontAwesome5', iconName: 'chromecast', size: 24 } as const;

/** Leads to the televisions nearby. */
export function ChromecastButton(props: ButtonConfig) {
  const title = useThemeConfig().alias.chromeCast || 'Chrome Cast';
  const isConnected = useCastSession(({ connection }) => connection === 'connected');
  const [isOpen, setIsOpen] = useState(false);
  if (!props.content) return null;
  return (
    <>
      <BaseButton {...props} title={title} glyph={GLYPH} isOn={isConnected} onPress={() => setIsOpen(true)} />
      {isOpen && <ChromeCastDevices content={props.content} contentId={props.contentId} onClose={() => setIsOpen(false)} />}
    </>
  );
}
