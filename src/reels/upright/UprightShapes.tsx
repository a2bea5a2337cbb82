import { StyleSheet, View } from 'react-native';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { UprightPage } from './UprightPage';

/** The quiet shapes of an upright film with its title. Its page is black under every theme. */
export const UprightShapes = () => (
  <UprightPage item={{}} beside={null}>
    <Loading style={styles.film}>
      <View style={styles.words}>
        <Shape style={[styles.line, styles.title]} />
        <Shape style={styles.line} />
      </View>
    </Loading>
  </UprightPage>
);

const LIGHT = '#ffffff14';
const styles = StyleSheet.create({
  film: { flex: 1, justifyContent: 'flex-end', backgroundColor: LIGHT },
  words: { gap: 12, padding: 16, paddingBottom: 32 },
  line: { width: '70%', height: 14, borderRadius: 6, backgroundColor: LIGHT },
  title: { width: '45%', height: 22 },
});
