import { StatusBar } from 'react-native';
import { useDataContext } from '../../core/context/DataContext';

const BRIGHT_GROUNDS = new Set(['#ffffff', 'transparent']);

/** The system status bar in the theme's background colour, with icons that can be seen on it. */
export function DynamicStatusBarIcon() {
  const { transparent, colour } = useDataContext(({ themeConfig, colorPallete }) => ({
    transparent: Boolean(themeConfig?.transparentStatusBar),
    colour: colorPallete?.backgroundColor || '#000',
  }));
  const background = transparent ? 'transparent' : colour;
  return (
    <StatusBar
      backgroundColor={background}
      barStyle={BRIGHT_GROUNDS.has(background.toLowerCase()) ? 'dark-content' : 'light-content'}
      translucent={transparent}
    />
  );
}
