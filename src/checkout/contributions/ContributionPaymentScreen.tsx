/*
 * Shows one receiver of contributions, found by the id in the route, with the form to give
 * something. The record's state picks what stands below the header: quiet shapes, a notice with a
 * retry, the not-found page, a page of text for receivers that take no payment here, or the
 * picture and facts with ContributionForm. The shapes and the loaded receiver share their column
 * and styles, so that little moves when one replaces the other.
 */
import { View } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { openExternal } from '../../base/openExternal';
import { Column } from '../../component/UI/Column';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { FormScroll } from '../../component/UI/page/FormScroll';
import { NotFound } from '../../component/UI/page/NotFound';
import { Notice } from '../../component/UI/page/Notice';
import { PageContent } from '../../component/UI/page/PageContent';
import { ListShapes } from '../../component/UI/shape/ListShapes';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { Touchable } from '../../component/UI/Touchable';
import { useColumn } from '../../component/UI/useColumn';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useAlias, useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useRouteParams } from '../../routes/navigation';
import type { ContributionReceiver } from '../../services/records';
import { ContributionForm } from './ContributionForm';
import { PictureFoot } from './PictureFoot';
import { receiverById, receiverPage } from './queries';

/** Picture and fields side by side need more than a text does. */
const WIDE = 940;
/** The receiver's picture may be a wide one, of which the place shows a square. */
const PICTURE = 620;
/**
 * The wide column is for picture and fields on a desktop; on phones and for plain text undefined
 * leaves the width to useColumn.
 */
const useReceiverColumn = (isText = false) => useColumn(useIsDesktop() && !isText ? WIDE : undefined);

/** One receiver, and how to give something. */
export default function ContributionPaymentScreen() {
  // A route without an id gives an empty text and not undefined, so the query below gets a string
  // either way.
  const { id = '' } = useRouteParams('contribution-payment');
  const { data: receiver, state, again } = useRecord(receiverById(id));
  const title = useAlias()('contributionPaymentPageTitle') || 'Make your Contribution';
  // False as long as the receiver is not loaded, so the header starts in the same column as the
  // shapes and narrows only if a text page turns up.
  const isPage = receiver?.gateway === 'PaymentTemplate';
  const column = useReceiverColumn(isPage);

  // The order of the cases matters. There is no receiver while loading or after a first failure
  // either, so asking for !receiver any earlier would show the not-found page for a record that is
  // merely late.
  return (
    <LinearGradientWidget>
      <View style={column.content}>
        <ScreenHeader title={title} />
      </View>
      {state === 'loading' ? (
        <ReceiverShapes />
      ) : state === 'failed' ? (
        <Notice text="This receiver could not be loaded." retry={again} />
      ) : !receiver ? (
        <NotFound />
      ) : isPage ? (
        <ReceiverPage title={receiver.name || title} />
      ) : (
        <Receiver receiver={receiver} />
      )}
    </LinearGradientWidget>
  );
}

/** The quiet shapes of a receiver: the picture, and the fields beside or below it. */
function ReceiverShapes() {
  // Takes the sizes of the real panel and card, so the shapes wrap and scale just as the receiver
  // will.
  const styles = useStyles();
  const column = useReceiverColumn();
  return (
    <Loading style={[column.content, styles.page]}>
      <View style={styles.panel}>
        <Shape style={styles.card} />
        <View style={styles.column}>
          <Shape style={styles.line} />
          <Shape style={styles.field} />
          <Shape style={styles.field} />
        </View>
      </View>
    </Loading>
  );
}

/** Such a receiver takes no payment here, and tells where it does. */
function ReceiverPage({ title }: { title: string }) {
  // Asked for when this component mounts, so receivers with a form never cause the request.
  const { data, state, again } = useRecord(receiverPage);
  if (state === 'loading') {
    return (
      <Column>
        <ListShapes height={24} />
      </Column>
    );
  }
  // A failed page can be asked for again, apart from the receiver, which is loaded already.
  if (state === 'failed') return <Notice text="No Content Available" retry={again} />;
  return <PageContent isOnlyText title={title} content={data} />;
}

/** Other schemes than these could start whatever the device has for them. */
const isWebLink = (address = '') => /^https?:\/\//i.test(address);

function Receiver({ receiver }: { receiver: ContributionReceiver }) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const column = useReceiverColumn();
  // The theme's colours are meant for its own background. Name and time stand at the foot of the
  // picture, so theirs are worked out against black, and the smaller time line asks for the
  // contrast of small text.
  const { textColor } = useColorPalette();
  const iconColor = useIconColour();
  const { name, logoUrl, showTimings, address, historyLinkUrl } = receiver;
  return (
    <FormScroll style={column.list} contentContainerStyle={[column.content, styles.page]}>
      <View style={[styles.panel, isDesktop && [styles.bordered, { borderColor: addAlpha(textColor, 0.2) }]]}>
        <View style={styles.card}>
          <ImageComponent source={{ uri: logoUrl }} shownWidth={PICTURE} style={styles.full} />
          <PictureFoot style={styles.foot}>
            <Text bold accessibilityRole="header" style={[styles.name, { color: readableOn('#000000', textColor) }]}>
              {name}
            </Text>
            {showTimings && (
              <Text bold style={{ color: readableOn('#000000', iconColor, SMALL_TEXT_CONTRAST) }}>
                Time: {showTimings}
              </Text>
            )}
          </PictureFoot>
        </View>
        <View style={styles.column}>
          {address && (
            <View style={styles.fact}>
              <Icon iconType="Ionicons" iconName="location" size={20} color={iconColor} style={styles.glyph} />
              <Text style={styles.text}>{address}</Text>
            </View>
          )}
          {isWebLink(historyLinkUrl) && (
            <Touchable accessibilityRole="link" onPress={() => void openExternal(historyLinkUrl)} style={styles.fact}>
              <Icon iconType="FontAwesome5" iconName="link" size={14} color={iconColor} style={styles.glyph} />
              <Text style={[styles.text, styles.link]}>{historyLinkUrl}</Text>
            </Touchable>
          )}
          <ContributionForm receiver={receiver} />
        </View>
      </View>
    </FormScroll>
  );
}

/**
 * On a desktop picture and fields share a row while the panel has room for 220 + 240 and the gap
 * of 40; below that flexWrap puts the fields underneath. Spare width is split 1 to 2: with 740
 * inside the padding 240 is spare, so the picture gets 300 and the fields 400. The card's size
 * comes from its aspect ratio, because the picture in it is positioned absolutely and adds no
 * height; overflow cuts it to the round corners.
 */
const useStyles = formStyles((isDesktop) => ({
  page: { flexGrow: 1, paddingTop: 4, paddingBottom: 40, paddingLeft: measures(isDesktop).edge, paddingRight: measures(isDesktop).right },
  panel: isDesktop ? { flexDirection: 'row', flexWrap: 'wrap', gap: 40, padding: 32 } : { gap: 20 },
  bordered: { borderWidth: 1, borderRadius: 20 },
  card: {
    ...(isDesktop ? { flexGrow: 1, flexBasis: 220, maxWidth: 350, aspectRatio: 1 } : { aspectRatio: 4 / 3, maxHeight: 350 }),
    borderRadius: 16,
    overflow: 'hidden',
  },
  full: { position: 'absolute', width: '100%', height: '100%' },
  foot: { gap: 6 },
  name: { fontSize: 26, lineHeight: 32 },
  column: { gap: 16, ...(isDesktop && { flexGrow: 2, flexBasis: 240 }) },
  line: { width: '60%', height: 20, borderRadius: 6 },
  field: { height: 52 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 32 },
  // The tick box below is as wide.
  glyph: { width: 24, textAlign: 'center' },
  text: { flexShrink: 1, minWidth: 0, fontSize: 15, lineHeight: 21 },
  link: { textDecorationLine: 'underline' },
}));
