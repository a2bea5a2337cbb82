/*
 * Shows a 404 whose one control is a button to the home route, and hands its heading on as the
 * screen's title too.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigate } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { useScreenTitle } from '../../../routes/navigation';
import { RouteNames } from '../../../routes/RouteNames';
import { Button } from '../button/Button';

/**
 * Read twice, by the heading and by the hook for the screen's title, so that a change reaches
 * both.
 */
const TITLE = 'Page Not Found';

/** For an address that leads nowhere: says so, and leads on. */
export function NotFound() {
  const navigate = useNavigate();
  useScreenTitle(TITLE);
  return (
    <View style={styles.place}>
      <Text bold style={styles.code}>
        404
      </Text>
      <Text isScreenTitle style={styles.title}>
        {TITLE}
      </Text>
      <View style={styles.button}>
        <Button wired title="Go to Home" onPress={() => navigate(RouteNames.HOME)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  code: { fontSize: 48 },
  title: { fontSize: 24 },
  button: { width: 200, marginTop: 24 },
});
