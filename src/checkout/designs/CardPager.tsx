/*
 * Lays the purchase options out as a carousel of cards, with dots beneath when there is more than
 * one. The pager keeps the current index, which the carousel reports and the dots display; a
 * pressed dot goes the other way, through the carousel's ref, and doesn't set the index itself.
 * Each card holds its own coupon state, so a code entered on one card leaves the price of the
 * others alone. A purchase leaves through onPurchase with the option and the coupon that its price
 * was worked out from.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { PaginationDots } from '../../component/UI/carousel/PaginationDots';
import { SnapCarousel, type SnapCarouselHandle } from '../../component/UI/carousel/SnapCarousel';
import { Icon } from '../../component/UI/icon/Icon';
import { FormScroll } from '../../component/UI/page/FormScroll';
import { KeyboardRoom } from '../../component/UI/page/KeyboardRoom';
import { useIsDesktop } from '../../core/form';
import { useAlias, useColorPalette, useScreenEnabled } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { applyCoupon, takesCoupons } from '../../payments/coupons';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { CouponRecord } from '../../services/records';
import { CouponInput } from '../CouponInput';
import { BuyButton } from './BuyButton';
import type { DesignProps } from './Design';
import { OptionPicture } from './OptionPicture';
import { getTitle, headingOf } from './optionTexts';

const WIDEST = 600;
/** Room for the arrows beside a card. */
const SIDE = 64;
/** What stands above and below the cards. A carousel is as tall as its cards, so that these have to know where to end. */
const ABOVE = 60;
const BELOW = 68;

/** Every option on a card of its own, one after the other. */
export function CardPager({ optionsList, content, picked, onPurchase }: DesignProps) {
  const isDesktop = useIsDesktop();
  const { width } = useWindowDimensions();
  const place = optionsList.findIndex(({ _id }) => _id === picked?._id);
  // findIndex gives -1 when nothing was picked or the pick is gone from the list, and Math.max
  // turns that into the first card. Held in state, the starting card stays the same when
  // optionsList or picked changes later.
  const [first] = useState(Math.max(place, 0));
  const [index, setIndex] = useState(first);
  const carousel = useRef<SnapCarouselHandle>(null);
  // On a desktop 30% of the window, kept between 440 and 600: a window of 1200 gives 360 and so
  // 440, one of 1600 gives 480. The slider is then 128 wider, 608 for that last card. A phone 390
  // wide gives a card of 390.
  const cardWidth = isDesktop ? Math.min(WIDEST, Math.max(440, Math.round(width * 0.3))) : Math.min(width, WIDEST);
  // A swipe changes index and renders the pager again; useCallback keeps renderItem the same
  // function through that, until content or onPurchase changes.
  const draw = useCallback(
    (option: PurchaseOption) => <Card option={option} content={content} onPurchase={onPurchase} />,
    [content, onPurchase],
  );
  const isMany = optionsList.length > 1;

  return (
    <View style={styles.page}>
      <View style={styles.strip}>
        <SnapCarousel
          ref={carousel}
          data={optionsList}
          keyOf={({ _id }) => _id}
          renderItem={draw}
          firstItem={first}
          sliderWidth={isDesktop ? cardWidth + 2 * SIDE : width}
          itemWidth={cardWidth}
          align="center"
          inactiveOpacity={isDesktop ? 0 : 1}
          arrows="kept"
          onIndexChange={setIndex}
        />
      </View>
      {isMany && (
        <View style={styles.foot}>
          {!isDesktop && (
            <Text quiet style={styles.hint}>
              Swipe to see more subscription packages
            </Text>
          )}
          <PaginationDots count={optionsList.length} index={index} onSelect={(slide) => carousel.current?.snapToItem(slide)} />
        </View>
      )}
    </View>
  );
}

interface CardProps extends Pick<DesignProps, 'content' | 'onPurchase'> {
  option: PurchaseOption;
}

function Card({ option, content, onPurchase }: CardProps) {
  const { textColor } = useColorPalette();
  // In a window 800 high the card may take 800 - 60 - 68 = 672; a longer description scrolls
  // inside it.
  const { height } = useWindowDimensions();
  const alias = useAlias();
  // The hook stands first in the condition, since behind takesCoupons it could be skipped in some
  // renders, which React forbids.
  const hasCoupons = useScreenEnabled('coupons') && takesCoupons(option);
  // The record as CouponInput hands it over; what it makes of the price is worked out anew in each
  // render from the option's present priceDetails.
  const [given, setCoupon] = useState<CouponRecord>();
  const [isLooking, setLooking] = useState(false);
  const coupon = applyCoupon(given, option.priceDetails);
  const thumbnail = 'thumbnail' in option ? option.thumbnail : undefined;
  // Blank lines are dropped and a missing description gives no lines: "HD\n\nNo ads" becomes two
  // dotted lines.
  const lines = (option.description ?? '').split('\n').filter(Boolean);

  return (
    <KeyboardRoom style={[styles.room, { maxHeight: height - ABOVE - BELOW }]}>
      <FormScroll
        keyboardDismissMode="interactive"
        showsVerticalScrollIndicator={false}
        style={[styles.card, { borderColor: addAlpha(textColor, 0.25), backgroundColor: addAlpha(textColor, 0.05) }]}
        contentContainerStyle={styles.body}
      >
        <Text bold accessibilityRole="header" style={styles.heading}>
          {headingOf(option)}
        </Text>
        <OptionPicture uri={thumbnail || content?.horizontalThumbnail} />
        <Text bold style={styles.title}>
          {getTitle(option, content, alias('days'))}
        </Text>
        <BuyButton
          option={option}
          coupon={coupon}
          isWaiting={isLooking}
          titleOf={(price) => `${alias('buyNowButton') || 'Buy now for'} ${price}`}
          onPress={() => onPurchase(option, coupon)}
        />
        {hasCoupons && <CouponInput option={option} onCoupon={setCoupon} onLooking={setLooking} />}
        <View style={styles.lines}>
          {lines.map((line) => (
            <View key={line} style={styles.line}>
              <Icon iconType="Octicons" iconName="dot-fill" size={15} color={textColor} style={styles.dot} />
              <Text style={styles.text}>{line}</Text>
            </View>
          ))}
        </View>
      </FormScroll>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingTop: ABOVE, paddingBottom: 12 },
  strip: { flexShrink: 1, alignItems: 'center' },
  foot: { alignItems: 'center', gap: 4, paddingTop: 8 },
  hint: { fontSize: 12 },
  room: { flexShrink: 1, paddingHorizontal: 10 },
  card: { flexGrow: 0, borderWidth: 1, borderRadius: 15 },
  body: { gap: 16, padding: 16 },
  heading: { fontSize: 18, textAlign: 'center' },
  title: { fontSize: 16 },
  lines: { gap: 10 },
  line: { flexDirection: 'row', gap: 10 },
  // In the middle of the first line.
  dot: { height: 21, paddingTop: 3 },
  text: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 21 },
});
