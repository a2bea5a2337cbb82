import { useEffect } from 'react';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';

/** Another name of the theme's page. It gives its place in the history to that. */
export default function SingleIframeScreen() {
  const navigation = useAppNavigation();
  useEffect(() => navigation.replace(RouteNames.THIRD_PARTY), [navigation]);
  return null;
}
