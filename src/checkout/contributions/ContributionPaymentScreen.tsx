import { ScrollView, View } from 'react-native';
import { addAlpha, readableOn } from '../../base/colours';
import { openExternal } from '../../base/openExternal';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Notice } from '../../component/UI/page/Notice';
import { PageContent } from '../../component/UI/page/PageContent';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, useIsDesktop } from '../../core/form';
import { useAlias, useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useRouteParams } from '../../routes/navigation';
import type { ContributionReceiver } from '../../services/records';
import { ContributionForm } from './ContributionForm';
import { receiverById, receiverPage } from './queries';

/** One receiver, and how to give something. */
export default function ContributionPaymentScreen() {
  const styles = useStyles();
  const { id = '' } = useRouteParams('contribution-payment');
  const { data: receiver, state, again } = useRecord(receiverById(id));
  const title = useAlias()('contributionPaymentPageTitle') || 'Make your Contribution';

  if (state === 'loading') {
    return (
      <LinearGradientWidget>
        <Spinner visible />
      </LinearGradientWidget>
    );
  }
  return (
    <LinearGradientWidget>
      <View style={styles.header}>
        <ScreenHeader title={title} />
      </View>
      {!receiver ? (
        <Notice text="This receiver could not be loaded." retry={again} />
      ) : receiver.gateway === 'PaymentTemplate' ? (
        <ReceiverPage title={receiver.name} />
      ) : (
        <Receiver receiver={receiver} />
      )}
    </LinearGradientWidget>
  );
}

/** Such a receiver takes no payment here, and tells where it does. */
function ReceiverPage({ title }: { title: string }) {
  const { data, state, again } = useRecord(receiverPage);
  if (state === 'loading') return <Spinner visible />;
  if (state === 'failed') return <Notice text="No Content Available" retry={again} />;
  return <PageContent isOnlyText title={title} content={data} />;
}

/** Other schemes than these could start whatever the device has for them. */
const isWebLink = (address = '') => /^https?:\/\//i.test(address);

function Receiver({ receiver }: { receiver: ContributionReceiver }) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const { textColor, iconColor } = useColorPalette();
  const { name, logoUrl, showTimings, address, historyLinkUrl } = receiver;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <View style={[styles.panel, isDesktop && [styles.bordered, { borderColor: addAlpha(textColor, 0.2) }]]}>
        <View style={styles.card}>
          <ImageComponent source={{ uri: logoUrl }} style={styles.full} />
          <View style={styles.shade}>
            <Text bold accessibilityRole="header" style={[styles.name, { color: readableOn('#000000', textColor) }]}>
              {name}
            </Text>
            {showTimings && <Text bold style={{ color: readableOn('#000000', iconColor) }}>Time: {showTimings}</Text>}
          </View>
        </View>
        <View style={styles.column}>
          {address && (
            <View style={styles.fact}>
              <Icon iconType="Ionicons" iconName="location" size={20} color={iconColor} />
              <Text style={styles.text}>{address}</Text>
            </View>
          )}
          {isWebLink(historyLinkUrl) && (
            <Touchable accessibilityRole="link" onPress={() => void openExternal(historyLinkUrl)} style={styles.fact}>
              <Icon iconType="FontAwesome5" iconName="link" size={14} color={iconColor} />
              <Text style={[styles.text, styles.link]}>{historyLinkUrl}</Text>
            </Touchable>
          )}
          <ContributionForm receiver={receiver} />
        </View>
      </View>
    </ScrollView>
  );
}

const useStyles = formStyles((isDesktop) => ({
  header: isDesktop ? { width: 930, maxWidth: '100%', alignSelf: 'center' } : {},
  page: { flexGrow: 1, alignItems: 'center', padding: 16, paddingBottom: 40 },
  panel: isDesktop ? { width: 900, maxWidth: '100%', flexDirection: 'row', gap: 40, padding: 32 } : { width: '100%', maxWidth: 450, gap: 20 },
  bordered: { borderWidth: 1, borderRadius: 20 },
  card: { width: isDesktop ? 350 : '100%', aspectRatio: isDesktop ? 1 : 4 / 3, borderRadius: 16, overflow: 'hidden' },
  full: { position: 'absolute', width: '100%', height: '100%' },
  shade: { flex: 1, justifyContent: 'flex-end', gap: 6, padding: 20, backgroundColor: 'rgba(0,0,0,0.5)' },
  name: { fontSize: 26, lineHeight: 32 },
  column: { gap: 16, ...(isDesktop && { flex: 1 }) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 32 },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 21 },
  link: { textDecorationLine: 'underline' },
}));
