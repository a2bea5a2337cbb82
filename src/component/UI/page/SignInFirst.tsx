import { useAlias, useIconText } from '../../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../../routes/navigation';
import { RouteNames } from '../../../routes/RouteNames';
import { Notice } from './Notice';

/** In place of what only a user has: a guest finds the way in here, and comes back after it. */
export function SignInFirst() {
  const navigation = useAppNavigation();
  const title = useIconText('login');
  const text = useAlias()('loginFirstToaster') || 'You need to login first';
  return <Notice text={text} action={{ title, onPress: () => navigation.navigate(RouteNames.LOGIN) }} />;
}
