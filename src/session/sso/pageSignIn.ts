import { DataContext } from '../../core/context/DataContext';
import type { PageSignIn } from '../../platform/hostPage/contract';
import { SDKFactory } from '../../services/SDKFactory';
import { enterSession } from '../enterSession';

/** Goes on as whom the page's server has signed in. */
export async function signInFromPage({ username, ticket }: PageSignIn): Promise<void> {
  const user = await new SDKFactory().create('user').urlLogin(username, ticket);
  if (user) await enterSession(user, DataContext.get());
}
