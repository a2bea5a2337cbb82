import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { NotFound } from '../component/UI/page/NotFound';

/** For an address that leads nowhere. */
export default function NotFoundScreen() {
  return (
    <LinearGradientWidget>
      <NotFound />
    </LinearGradientWidget>
  );
}
