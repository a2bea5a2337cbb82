import { PlatformUtility } from '../base/PlatformUtility';
import { DataContext } from '../core/context/DataContext';
import { analytics } from '../platform/analytics';
import { stay } from '../services/base/stay';
import { isOffered, type Choice } from '../services/choice';
import type { ChoiceRecord, UserRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { NativeStorage } from '../services/store/NativeStorage';
import { validateEmail } from './accountName';

const CHOICES: readonly Choice[] = ['languages', 'switchers', 'cities'];

/** What there is to choose from. Without any language or switcher this fails. */
function choicesOf(preference: Choice): Promise<ChoiceRecord[]> {
  const { getAllLanguages, getAllSwitchers, getAllCities } = new SDKFactory().create('drives');
  return { languages: getAllLanguages, switchers: getAllSwitchers, cities: getAllCities }[preference]();
}

/** What follows every sign-in: the device and the profile agree on what the viewer chose. */
export const LoginProcessHandler = {
  /** True when the device has changed. Trouble with one choice leaves it as it is. */
  async handleProcessAfterLogin(user: UserRecord): Promise<boolean> {
    const offered = CHOICES.filter((preference) => isOffered(preference, DataContext.get().themeConfig));
    const changes = await Promise.all(
      offered.map((preference) =>
        LoginProcessHandler.setUserPreferences(user, preference).catch((error) => {
          console.error('Error While Making Adjustment After Login: ', error);
          return false;
        }),
      ),
    );
    void LoginProcessHandler.fillProfile(user, offered);
    return changes.includes(true);
  },

  /** What the user chose elsewhere counts here too, as long as all of it is still to be had. */
  async setUserPreferences(user: UserRecord, preference: Choice): Promise<boolean> {
    const { signal } = stay;
    const chosen = user[preference];
    if (!Array.isArray(chosen) || !chosen.length) return false;
    const here = await NativeStorage.getItem<string[]>(preference);
    if (JSON.stringify(chosen) === JSON.stringify(here)) return false;
    const ids = new Set((await choicesOf(preference)).map(({ _id }) => _id));
    if (!chosen.every((id) => ids.has(id)) || signal.aborted) return false;
    await NativeStorage.setItem(preference, chosen);
    return true;
  },

  /** A profile without a choice takes over what was chosen on this device. */
  async fillProfile(user: UserRecord, offered: readonly Choice[]): Promise<void> {
    const { signal } = stay;
    const empty = offered.filter((preference) => user[preference]?.length === 0);
    const here = await NativeStorage.getItems<(string[] | null)[]>(empty);
    const chosen = empty.flatMap((preference, index) => (here[index]?.length ? [[preference, here[index]]] : []));
    if (!chosen.length || signal.aborted) return;
    try {
      await new SDKFactory().create('user').updateProfile(Object.fromEntries(chosen));
      await DataContext.get().setUser();
    } catch (error) {
      console.error('Error While Making Adjustment After Login: ', error);
    }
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
