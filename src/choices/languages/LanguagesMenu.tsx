/*
 * Shows the languages as a grid of tiles and saves the pick through useChoice. The grid's measures
 * are worked out first, and the state of the choice then decides what is drawn: shapes while
 * loading, a notice when there is nothing to show, or the tiles with their buttons. Toggling
 * changes just the pick; Submit hands it to save, and Skip leaves for home without saving.
 */
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { Column } from '../../component/UI/Column';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Icon } from '../../component/UI/icon/Icon';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { resetTo } from '../../core/context/resetTo';
import { COLUMN, formStyles, measures, useIsDesktop } from '../../core/form';
import { useAlias, useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { useContentWidth } from '../../rows/useSliderWidth';
import { NativeStorage } from '../../services/store/NativeStorage';
import { useChoice } from '../useChoice';
import { LanguageTile } from './LanguageTile';

/** Less, and a tile's picture is hidden by its name. */
const ROOM_FOR_THREE = 480;

/**
 * Six fill whole rows with two columns as well as with three.
 */
const SHAPES = [1, 2, 3, 4, 5, 6];
/**
 * Wide tiles are 16:9 on the desktop, so 320 gives a height of 180; elsewhere the ratio is 3:2,
 * and 171 gives 114.
 */
const languageTile = (width: number, isDesktop: boolean) => ({ width, height: width / (isDesktop ? 16 / 9 : 1.5) });

/**
 * Home takes the place of the whole navigation history, so going back does not lead here again.
 */
const goHome = () => resetTo({ name: RouteNames.HOME });

/** Where the viewer picks the languages that the app shows titles in. */
export default function LanguagesMenu() {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const alias = useAlias();
  const { backgroundColor } = useColorPalette();
  const iconColor = useIconColour();
  const { edge, across } = measures(isDesktop);
  // What is left for tiles once the edge is taken off both sides. The same edge is the horizontal
  // padding in the styles below; if the two differed, the rows would no longer fit.
  const room = Math.min(useContentWidth(), COLUMN) - 2 * edge;
  const columns = room < ROOM_FOR_THREE ? 2 : 3;
  const { popup } = useRouteParams('languages');
  const choice = useChoice('languages');
  const languages = choice.options;
  // Noted as soon as the page opens, whether or not anything is picked. The void keeps the promise
  // from being returned to React, which expects a clean-up function or nothing.
  useEffect(() => void NativeStorage.setItem('languagePageShown', true), []);

  // While a save is under way the button is off; after a refusal the pick still differs from what
  // is stored, so it comes back on.
  const canSave = choice.isChanged && !choice.saving;
  const title = (
    <Text bold isScreenTitle style={isDesktop ? styles.wideTitle : styles.title}>
      {alias('languageMenuTitle')}
    </Text>
  );
  const isLoading = choice.state === 'loading';
  // The gaps come off before dividing: a room of 600 with three columns and gaps of 12 gives (600
  // - 24) / 3 = 192, and three tiles with two gaps fill the 600 again.
  const tile = (room - across * (columns - 1)) / columns;

  // Skip appears just when the route carries popup. These buttons are drawn along with the tiles,
  // so an empty list shows the notice's way home instead.
  const actions = (
    <View style={styles.actions}>
      {Boolean(popup) && (
        <View style={styles.skip}>
          <Button wired title={alias('languageMenuSkip')} titleSize={20} onPress={goHome} />
        </View>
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

  // An empty list can mean two things: the request failed, and the notice offers another try, or
  // the back end has no languages, and asking again is not offered.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {!isDesktop && <ScreenHeader />}
      <ScrollView>
        <Column style={isDesktop ? styles.wide : styles.narrow}>
          {isDesktop && <Icon iconType="FontAwesome" iconName="language" size={50} color={iconColor} />}
          {title}
          {isLoading && (
            <Loading style={[styles.grid, { gap: across }]}>
              {SHAPES.map((shape) => (
                <Shape key={shape} style={languageTile(tile, isDesktop)} />
              ))}
            </Loading>
          )}
          {!isLoading && languages.length === 0 && (
            <Notice
              text="No Language Available"
              retry={choice.state === 'failed' ? choice.again : undefined}
              action={{ title: 'Go to Home', onPress: goHome }}
            />
          )}
          {languages.length > 0 && (
            <>
              <View style={[styles.grid, { gap: across }]}>
                {languages.map((language) => (
                  <LanguageTile
                    key={language._id}
                    language={language}
                    isChosen={choice.picked.includes(language._id)}
                    size={languageTile(tile, isDesktop)}
                    onPress={() => choice.toggle(language._id)}
                  />
                ))}
              </View>
              {actions}
            </>
          )}
        </Column>
      </ScrollView>
    </View>
  );
}

/**
 * On the desktop the buttons share the row one to two: of 480, less the gap of 16, Skip gets about
 * 155 and Submit about 309. Stacked, both take the full width.
 */
const useStyles = formStyles((isDesktop) => ({
  screen: { flex: 1 },
  wide: { alignItems: 'center', gap: 24, paddingVertical: 40, paddingHorizontal: measures(isDesktop).edge },
  narrow: { gap: 16, paddingHorizontal: measures(isDesktop).edge, paddingBottom: 24 },
  wideTitle: { fontSize: 30, textAlign: 'center' },
  title: { fontSize: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  actions: {
    flexDirection: isDesktop ? 'row' : 'column',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 16,
    width: '100%',
    maxWidth: 480,
  },
  skip: isDesktop ? { flex: 1 } : { alignSelf: 'stretch' },
  submit: isDesktop ? { flex: 2 } : { alignSelf: 'stretch' },
}));
