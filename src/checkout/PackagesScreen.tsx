/*
 * Lists the subscriptions on offer and lets the viewer buy, cancel or deactivate one. Two records
 * feed it: the packages on offer and those the viewer holds; matching them decides what a card
 * shows and what the bar below may do. The selection comes from the route or from a tap and is
 * handed to the bar, whose button calls back into `buy` or `deactivate`. Payment itself happens in
 * the payment modal, which gets no more than the id of the package.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Button } from '../component/UI/button/Button';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { ConfirmModal } from '../component/UI/modal/ConfirmModal';
import { Notice } from '../component/UI/page/Notice';
import { Spinner } from '../component/UI/spinner/Spinner';
import { useColumn } from '../component/UI/useColumn';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { useRecord } from '../core/data/useRecord';
import { formStyles, measures } from '../core/form';
import { requireUser } from '../core/hooks/requireUser';
import { useAlias, useColorPalette, useIconText, useScreenEnabled, useThemeConfig } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';
import { useAppNavigation, useRouteParams } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { moneyOf } from '../payments/prices';
import { pendingUserId } from '../services/store/session';
import { isPurchased, packagesOnOffer, userPackages, type OfferedPackage } from './packages/offers';
import { listOfPackages, PackageShapes } from './packages/PackageShapes';
import { PackagesCard } from './packages/PackagesCard';
import { cancelSubscription, deleteSubscription } from './packages/subscriptions';

/** Whoever has proved an account and is held up by the device limit may buy a package that lifts it. */
const mayBuyUnsigned = async () => DataContext.get().themeConfig?.loginMethod !== 'loginWithOTP' && Boolean(await pendingUserId());

/** Everything that is sold as a subscription. */
export default function PackagesScreen() {
  const styles = useStyles();
  const column = useColumn();
  const navigation = useAppNavigation();
  const { id: wantedId, forDevices = false } = useRouteParams('packages') ?? {};
  const isEnabled = useScreenEnabled('subscriptions', true);
  const isUserAuthorized = useDataContext((data) => data.isUserAuthorized);
  const { openPaymentModal, visible: isPaying } = usePaymentContext();
  const { data: packages = [], state, again } = useRecord(packagesOnOffer(forDevices));
  const own = useRecord(userPackages());
  // Empty until the answer is there, which looks the same as holding nothing. The bar therefore
  // counts as busy while `own` is loading.
  const held = own.data ?? [];
  const title = useIconText('subscriptions') || 'Subscriptions';

  /** Counts until a link asks for another package. */
  const [choice, setChoice] = useState({ wantedId, id: wantedId });
  // A tap is stored with the link it was made under. Under the link `gold` a tap on `day` selects
  // `day`; when the link turns to `euro`, the stored `gold` no longer matches and `euro` is
  // selected, without an effect to reset anything.
  const selectedId = choice.wantedId === wantedId ? choice.id : wantedId;
  // Called without an id it clears the selection, and the linked package does not come back, since
  // `wantedId` still matches.
  const select = (id?: string) => setChoice({ wantedId, id });
  // Undefined when nothing is picked, and also when a link names a package that is not on offer.
  const selected = packages.find(({ _id }) => _id === selectedId);
  const list = useRef<ScrollView>(null);

  // Leaving has to wait for an effect, as navigating while rendering would change other components
  // in the middle of it.
  useEffect(() => {
    if (!isEnabled) navigation.navigate(RouteNames.HOME);
  }, [isEnabled, navigation]);

  // A signed-in viewer pays at once. The stored pending user is looked up only when the device
  // limit has led here; everyone else is sent to sign in.
  const buy = async (item: OfferedPackage) => {
    if (isUserAuthorized || (forDevices && (await mayBuyUnsigned()))) openPaymentModal({ selectedItem: item._id });
    else requireUser();
  };
  const [isDeactivating, setDeactivating] = useState(false);
  // The flag falls before the result is looked at, so that a refused deletion gives the button
  // back with the package still selected. After a success the selection goes and what is held is
  // read again, or the card would still say it is purchased.
  const deactivate = async (item: OfferedPackage) => {
    setDeactivating(true);
    const isDone = await deleteSubscription(item);
    setDeactivating(false);
    if (!isDone) return;
    select();
    void own.again();
  };

  // The list hangs on the number of packages and not on `state`, so those at hand stay in sight
  // during another read. The linked card scrolls to itself from `onLayout`, since its place is not
  // known earlier: at y 300 the list moves to 276. It goes by `wantedId`, so a tap does not move
  // the list.
  return (
    <LinearGradientWidget>
      <View style={column.content}>
        <ScreenHeader title={title} />
      </View>
      {state === 'loading' && <PackageShapes />}
      {state === 'failed' && <Notice text="The subscriptions could not be loaded." retry={again} />}
      {state === 'ready' && !packages.length && <Notice text="There are no subscriptions at the moment." leadsHome />}
      {packages.length > 0 && (
        <>
          <ScrollView
            ref={list}
            accessibilityLabel="Subscriptions"
            style={[column.list, styles.scroll]}
            contentContainerStyle={[column.content, styles.list]}
          >
            {packages.map((item) => (
              <PackagesCard
                key={item._id}
                item={item}
                isSelected={item._id === selectedId}
                isPurchased={isPurchased(item, held)}
                onSelect={select}
                onCancelSubscription={(cancelled) => cancelSubscription(cancelled, held)}
                onLayout={
                  item._id === wantedId
                    ? ({ nativeEvent }) => list.current?.scrollTo({ y: nativeEvent.layout.y - 24, animated: false })
                    : undefined
                }
              />
            ))}
          </ScrollView>
          <BottomBar
            selected={selected}
            isPurchased={Boolean(selected && isPurchased(selected, held))}
            // What is held already must be known before anything can be bought.
            isBusy={isPaying || isDeactivating || own.state === 'loading'}
            onBuy={(item) => void buy(item)}
            onDeactivate={(item) => void deactivate(item)}
          />
        </>
      )}
    </LinearGradientWidget>
  );
}

interface BottomBarProps {
  selected?: OfferedPackage;
  isPurchased: boolean;
  isBusy: boolean;
  onBuy: (item: OfferedPackage) => void;
  onDeactivate: (item: OfferedPackage) => void;
}

/** What can be done with the selected package. */
function BottomBar({ selected, isPurchased: isHeld, isBusy, onBuy, onDeactivate }: BottomBarProps) {
  const styles = useStyles();
  const column = useColumn();
  const { backgroundColor, buttonColor } = useColorPalette();
  const { bgGradient } = useThemeConfig();
  const alias = useAlias();
  const [isAsking, setIsAsking] = useState(false);
  // A package sold by region may come without a price of its own; others need one that `moneyOf`
  // can find.
  const isSold = Boolean(selected) && (selected!.isGeoRestricted || Boolean(moneyOf(selected!.priceDetails)));
  // `isHeld` is true only with a package selected, which is what lets `selected!` stand. Of the
  // held ones just those with `isTangerine` can be ended here; the rest show a disabled
  // `Purchased`. With nothing selected the button is a disabled `Buy Now`.
  const isActive = isHeld ? selected!.isTangerine : isSold;
  const label = !isHeld ? alias('buy') || 'Buy Now' : selected!.isTangerine ? 'Deactivate' : 'Purchased';

  // On the web deactivating is passed on at once; elsewhere the modal below asks first, and its
  // confirmation makes the same call.
  const press = () => {
    if (!selected) return;
    if (!isHeld) onBuy(selected);
    else if (PlatformUtility.isWeb()) onDeactivate(selected);
    else setIsAsking(true);
  };

  // While busy a spinner takes the button's place, so a second press is impossible. Over a
  // gradient the bar is transparent to let it show through.
  return (
    <View style={[styles.bar, { backgroundColor: bgGradient?.length ? 'transparent' : backgroundColor }]}>
      <View style={[column.content, styles.button]}>
        {isBusy && selected ? (
          <View style={[styles.busy, { backgroundColor: buttonColor }]}>
            <Spinner visible size={28} />
          </View>
        ) : (
          <Button title={label} type={isActive ? undefined : 'disabled'} disabled={!isActive} onPress={press} />
        )}
      </View>
      {isAsking && selected && (
        <ConfirmModal
          answers={['Ok', 'Cancel']}
          title="Confirmation"
          message="Are you sure you want to deactivate the subscription?"
          onConfirm={() => onDeactivate(selected)}
          onClose={() => setIsAsking(false)}
        />
      )}
    </View>
  );
}

/**
 * Without `flexGrow` the desktop list is no taller than its cards, and `flexShrink` makes it
 * scroll when they do not fit, so the bar stays in the window.
 */
const useStyles = formStyles((isDesktop) => ({
  // On a desktop what can be done with a package comes right below them; on a phone it is at the thumb.
  scroll: isDesktop ? { flexGrow: 0, flexShrink: 1 } : {},
  list: listOfPackages(isDesktop),
  bar: { paddingVertical: 10 },
  button: { paddingLeft: measures(isDesktop).edge, paddingRight: measures(isDesktop).right },
  busy: { height: 55, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
}));
