import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Icon } from '../../component/UI/icon/Icon';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Touchable } from '../../component/UI/Touchable';
import { resetTo } from '../../core/context/resetTo';
import { formStyles, useIsDesktop } from '../../core/form';
import { useAlias, useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Text } from '../../core/text/Text';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { NativeStorage } from '../../services/store/NativeStorage';
import { useChoice } from '../useChoice';
import { LanguageTile } from './LanguageTile';

const ROUND_SHAPES = new Set([1, 3, 8]);

const goHome = () => resetTo({ name: RouteNames.HOME });

/** Where the viewer picks the languages that the app shows titles in. */
export default function LanguagesMenu() {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const alias = useAlias();
  const { buttonShape = 0 } = useThemeConfig();
  const { backgroundColor, iconColor, textColor } = useColorPalette();
  const { width = 0 } = useDimensionsContext() ?? {};
  const { popup } = useRouteParams('languages');
  const choice = useChoice('languages');
  const languages = choice.options;
  useEffect(() => void NativeStorage.setItem('languagePageShown', true), []);

  const canSave = choice.isChanged && !choice.saving;
  const title = (
    <Text bold accessibilityRole="header" style={isDesktop ? styles.wideTitle : styles.title}>
      {alias('languageMenuTitle')}
    </Text>
  );
  if (choice.state === 'loading') return <Spinner visible />;

  const actions = (
    <View style={styles.actions}>
      {Boolean(popup) && (
        <Touchable
          onPress={goHome}
          style={[
            styles.skip,
            { borderColor: textColor, borderRadius: ROUND_SHAPES.has(buttonShape) ? (isDesktop ? 40 : 30) : 10 },
          ]}
        >
          <Text style={{ fontSize: isDesktop ? 20 : 18 }}>{alias('languageMenuSkip')}</Text>
        </Touchable>
      )}
      <View style={styles.submit}>
        <Button
          title={alias('languageMenuSubmit')}
          titleSize={20}
          type={canSave ? undefined : 'disabled'}
          disabled={!canSave}
          onPress={() => void choice.save()}
        />
      </View>
    </View>
  );

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {!isDesktop && <ScreenHeader />}
      <ScrollView contentContainerStyle={isDesktop ? styles.wide : styles.narrow}>
        {isDesktop && <Icon iconType="FontAwesome" iconName="language" size={50} color={iconColor} />}
        {title}
        {languages.length === 0 && <Text style={{ fontSize: isDesktop ? 30 : 20 }}>No Language Available</Text>}
        {languages.length > 0 && (
          <>
            <View style={[styles.grid, isDesktop && { width: width * 0.6 + 150 }]}>
              {languages.map((language) => (
                <LanguageTile
                  key={language._id}
                  language={language}
                  isChosen={choice.picked.includes(language._id)}
                  width={width * (isDesktop ? 0.2 : 0.42)}
                  onPress={() => choice.toggle(language._id)}
                />
              ))}
            </View>
            {actions}
          </>
        )}
      </ScrollView>
    </View>
  );
}

const useStyles = formStyles((isDesktop) => ({
  screen: { flex: 1 },
  wide: { alignItems: 'center', gap: 16, paddingVertical: 40 },
  narrow: { gap: 16, paddingHorizontal: 12, paddingBottom: 24 },
  wideTitle: { fontSize: 30, textAlign: 'center' },
  title: { fontSize: 20, paddingHorizontal: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  actions: {
    flexDirection: isDesktop ? 'row' : 'column',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 16,
    width: isDesktop ? 480 : '90%',
  },
  skip: { minHeight: 50, minWidth: 140, alignItems: 'center', justifyContent: 'center', borderWidth: 2, paddingHorizontal: 24 },
  submit: { flex: isDesktop ? 1 : undefined, alignSelf: 'stretch' },
}));
