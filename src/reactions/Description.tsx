import { useEffect, useState } from 'react';
import { readableOn } from '../base/colours';
import { openExternal } from '../base/openExternal';
import { useIsDesktop } from '../core/form';
import { useColorPalette, useFontFamily, useIconColour, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { describe } from './describe';

interface Props {
  description?: string;
  /** Length from which the text is cut. */
  maxLength?: number;
  fontSize?: number;
  /** Told at the start whether the whole text shows. */
  renderShowHandler?: (opened: boolean) => void;
}

/** The colour of links everywhere, but it drowns in a dark ground. */
const LINK = '#0000FF';

/** What an item is about. A long text shows its beginning, and the rest at a press; its links open. */
export function Description({ description, maxLength, fontSize = 15, renderShowHandler }: Props) {
  const isDesktop = useIsDesktop();
  const { alias } = useThemeConfig();
  const { backgroundColor } = useColorPalette();
  const iconColor = useIconColour();
  const [opened, setOpened] = useState(false);
  const toggle = () => setOpened((before) => !before);
  const lineHeight = useFontFamily() === 'JosefinSans' ? 18 : Math.round(fontSize * 1.45);

  const tell = useState(() => renderShowHandler)[0];
  useEffect(() => tell?.(false), [tell]);

  if (!description) return null;
  const { isLong, text, parts } = describe(description, !isDesktop, opened, maxLength);
  const linkColour = readableOn(backgroundColor, LINK) === LINK ? LINK : iconColor;
  return (
    <Text
      accessibilityLabel="Video description"
      accessibilityValue={{ text }}
      onPress={isLong ? toggle : undefined}
      // A browser would make room for a long address, and push the other lines out of sight.
      style={{ maxWidth: '100%', fontSize, lineHeight }}
    >
      {parts.map((part, index) =>
        part.link ? (
          <Text
            key={index}
            accessibilityRole="link"
            onPress={() => {
              toggle();
              void openExternal(part.text);
            }}
            style={{ fontSize, color: linkColour, textDecorationLine: 'underline' }}
          >
            {part.text}
          </Text>
        ) : (
          part.text
        ),
      )}
      {isLong && (
        <Text bold accessibilityRole="button" onPress={toggle} style={{ fontSize, color: iconColor }}>
          {opened ? ` ${alias.lessDescription || 'Less'}` : ` ... ${alias.moreDescription || 'More'}`}
        </Text>
      )}
    </Text>
  );
}
