import { eventBus } from '../base/eventBus';
import { PlatformUtility } from '../base/PlatformUtility';
import type { DataContextValue } from '../core/context/DataContext';
import { analytics } from '../platform/analytics';
import { isOffered, type Choice } from '../services/choice';
import type { ChoiceRecord, SignInReply } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { NativeStorage } from '../services/store/NativeStorage';
import { validateEmail } from '../session/accountName';

type Context = Pick<DataContextValue, 'checkAuthStatus' | 'setUser' | 'themeConfig' | 'user'>;
/** The context changes with every step; this reads it as it is now. */
type CurrentContext = () => Context;

/** What there is to choose from. Without any language or switcher this fails. */
function choicesOf(preference: Choice): Promise<ChoiceRecord[]> {
  const { getAllLanguages, getAllSwitchers, getAllCities } = new SDKFactory().create('drives');
  return { languages: getAllLanguages, switchers: getAllSwitchers, cities: getAllCities }[preference]();
}

/** What follows a sign-in by code: the device and the profile agree on what the viewer chose. */
export const LoginProcessHandler = {
  handleOTPLoginHandler(context: CurrentContext, outcome: SignInReply | false, username: string) {
    if (outcome) void LoginProcessHandler.handleProcessAfterLogin(context, username);
  },

  async handleProcessAfterLogin(context: CurrentContext, username: string) {
    let deviceChanged = false;
    const settle = async (preference: Choice) => {
      if (await LoginProcessHandler.setUserPreferences(context(), preference)) deviceChanged = true;
    };
    try {
      await context().checkAuthStatus();
      await settle('languages');
      await settle('switchers');
      await LoginProcessHandler.sendLoginEvent(username);
      await settle('cities');
    } catch (error) {
      console.error('Error While Making Adjustment After Login: ', error);
    }
    // Rows and channels follow the device's choices.
    if (deviceChanged) eventBus.emit('LOGIN');
  },

  /** What the user chose elsewhere counts; a new profile takes over what was chosen here. True when the device changed. */
  async setUserPreferences({ themeConfig, user, setUser }: Context, preference: Choice): Promise<boolean> {
    if (!isOffered(preference, themeConfig)) return false;
    const here = await NativeStorage.getItem<string[]>(preference);
    const chosen = user?.[preference];
    if (chosen?.length === 0) {
      if (here?.length) {
        await new SDKFactory().create('user').updateProfile({ [preference]: here });
        await setUser();
      }
      return false;
    }
    if (!Array.isArray(chosen)) return false;
    const ids = new Set((await choicesOf(preference)).map(({ _id }) => _id));
    if (!chosen.every((id) => ids.has(id))) return false;
    await NativeStorage.setItem(preference, chosen);
    return JSON.stringify(chosen) !== JSON.stringify(here);
  },

  checkNumberOrEmail(text: string): 'number' | 'email' | 'unknown' {
    if (/^\d{10}$/.test(text)) return 'number';
    return validateEmail(text) ? 'email' : 'unknown';
  },

  async sendLoginEvent(username: string) {
    if (PlatformUtility.isIOS()) return;
    try {
      await analytics.log('login', { method: LoginProcessHandler.checkNumberOrEmail(username) });
    } catch (error) {
      console.error('Failed to log login event', error);
    }
  },
};
