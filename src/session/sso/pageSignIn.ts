import { DataContext } from '../../core/context/DataContext';
import { resetTo } from '../../core/context/resetTo';
import type { PageSignIn } from '../../platform/hostPage/contract';
import { RouteNames } from '../../routes/RouteNames';
import { SDKFactory } from '../../services/SDKFactory';
import { beginSignIn } from '../beginSignIn';
import { enterSession } from '../enterSession';
import { openedApp } from '../Navigator';
import { readSignInReply } from '../readSignInReply';
import { refuseSignIn } from '../refuseSignIn';

/** Goes on as whom the page's server has signed in. */
export async function signInFromPage({ username, ticket }: PageSignIn): Promise<void> {
  const take = beginSignIn();
  const outcome = take(readSignInReply(await new SDKFactory().create('user').urlLogin(username, ticket)));
  const context = DataContext.get();
  if (outcome.kind !== 'signedIn') {
    await refuseSignIn(outcome, { navigator: await openedApp(), context, username });
    return;
  }
  await enterSession(outcome.user, context);
  // Home may have asked for languages meanwhile: a guest's question, which this user has answered elsewhere.
  const isAsked = context.navigationRef.current?.getCurrentRoute()?.name === RouteNames.LANGUAGES;
  if (isAsked && outcome.user.languages?.length) resetTo({ name: RouteNames.HOME });
}
