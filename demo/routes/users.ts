/*
 * Lets users read and change their own account, and answers for their packages, devices and poll
 * answers. Each route with a user id in its path or body first passes it through `call.self` or
 * `call.selfAtTheDoor`, and works on the account that this returns. Values for the profile go
 * through the checks in `ownFields`; packages are looked up from what `state` says the user holds.
 */
import type { PackageRecord, UserRecord } from '../../src/services/records';
import { longestText, type Call } from '../http/call';
import { found, refused, RequestError } from '../http/reply';
import type { Routes } from '../http/router';
import type { SeedUser } from '../seed';

/**
 * Measures the JSON form, so the two quotes around a text count too. JSON.stringify gives
 * undefined for undefined, which has no length, so the checks below test the type first.
 */
const isShort = (value: unknown) => JSON.stringify(value).length <= longestText;
const isText = (value: unknown) => typeof value === 'string' && isShort(value);
/**
 * Each id must be short, and so must the whole list as JSON.
 */
const areIds = (value: unknown) => Array.isArray(value) && value.every(isText) && isShort(value);
/**
 * `typeof` says "object" for null and for lists too, so both are ruled out by hand.
 */
const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value) && isShort(value);

/** What users change of themselves, and the kind of each value. */
const ownFields = {
  name: isText,
  email: isText,
  mobile: isText,
  phoneCountryCode: isText,
  dob: isText,
  img: isText,
  languages: areIds,
  switchers: areIds,
  cities: areIds,
  billingAddress: isRecord,
} satisfies Partial<Record<keyof UserRecord, (value: unknown) => boolean>>;

const allPlatforms = ['android', 'ios', 'web'];

/**
 * Held packages with `contentAccessType` 0. An id without a record finds undefined, which the
 * filter drops as well; the cast tells the compiler so.
 */
function globalPackagesOf({ state }: Call, user: SeedUser): PackageRecord[] {
  return state
    .packagesOf(user)
    .map(({ pkgId }) => state.find('packages', pkgId))
    .filter((held) => held?.contentAccessType === 0) as PackageRecord[];
}

export const users: Routes = {
  'PUT ott/users/auth delete _id': (call) => {
    const user = call.self(call.body._id);
    // Only a real `true` removes the account; the text "true" does not.
    if (call.body.delete !== true) return refused('Nothing to do');
    call.accounts.remove(user);
    return { deleted: true };
  },
  'GET ott/users/:userId': (call) => call.accounts.profile(call.self(call.params.userId)),
  // Some send the whole record back. Only what is their own changes.
  'PUT ott/users/:userId *': (call) => {
    const user = call.self(call.params.userId);
    const addresses = [call.text('email'), call.text('mobile')];
    // An address of the user's own is not taken, so sending the same record again passes.
    const taken = addresses.some((name) => {
      const owner = call.accounts.named(name);
      return owner && owner !== user;
    });
    if (taken) return refused('Email/Mobile already exists!');
    // Claiming waits until both addresses have passed, so a refusal over one does not leave the
    // other changed.
    for (const address of addresses) call.accounts.claim(user, address);
    // A value of the wrong kind is skipped without an error, and the old one stays. Fields that
    // `ownFields` does not list are not copied.
    for (const [field, isOfItsKind] of Object.entries(ownFields)) {
      if (isOfItsKind(call.body[field])) Object.assign(user, { [field]: call.body[field] });
    }
    return call.accounts.profile(user);
  },
  'PUT ott/users/:userId/platforms platforms': (call) => {
    const user = call.self(call.params.userId);
    // Unknown platform names are dropped, and the reply shows what was kept.
    user.platforms = call.ids('platforms').filter((platform) => allPlatforms.includes(platform));
    return { platforms: user.platforms };
  },
  'PUT ott/users/:userId/country country': (call) => {
    const user = call.self(call.params.userId);
    user.country = call.text('country');
    return { country: user.country };
  },

  'GET ott/users/:userId/packages': (call) => [{ packages: call.selfAtTheDoor(call.params.userId).packages ?? [] }],
  'POST ott/users/:userId/packages packages': (call) => {
    // Paying an order has already opened its package. This only confirms it.
    const user = call.selfAtTheDoor(call.params.userId);
    // Despite its name, `packages` holds a single record here. When it is missing, `pkgId` is
    // undefined and nothing matches.
    const { pkgId } = (call.body.packages ?? {}) as { pkgId?: string };
    const held = call.state.packagesOf(user).find((each) => each.pkgId === pkgId);
    return held ?? refused('No paid order holds this package');
  },
  'GET ott/users/:userId/packages/global-package-purchased': (call) => ({
    isPurchased: globalPackagesOf(call, call.selfAtTheDoor(call.params.userId)).length > 0,
  }),
  'GET ott/users/:userId/packages/max-global-package-purchased': (call) => {
    const held = globalPackagesOf(call, call.selfAtTheDoor(call.params.userId));
    const offered = call.state.records.packages.filter(({ contentAccessType, status }) => contentAccessType === 0 && status === 1);
    // With offers at 100 and 300 the highest is 300. With no offers at all, Math.max gives
    // -Infinity.
    const highest = Math.max(...offered.map(({ price = 0 }) => price));
    // Holding the package at 300 answers true, holding only the one at 100 answers false. A
    // missing price counts as 0.
    return { isMaxGlobalPackagePurchased: held.some(({ price = 0 }) => price >= highest) };
  },
  'POST ott/users/:userId/packages/allowed-to-purchase packageId': (call) => {
    const user = call.selfAtTheDoor(call.params.userId);
    const wanted = call.state.find('packages', call.text('packageId'));
    // Nobody goes down to a cheaper package while a dearer one runs.
    const isDowngrade = call.state.packagesOf(user).some(({ pkgId }) => {
      const held = call.state.find('packages', pkgId);
      // Holding one at 300 and wanting one at 100 is a downgrade. Equal prices are not, so the
      // same package may be bought again.
      return held && wanted && (held.price ?? 0) > (wanted.price ?? 0);
    });
    // An unknown package has no status, so it cannot be bought.
    return { canPurchase: wanted?.status === 1 && !isDowngrade };
  },
  'GET ott/users/:userId/packages/max-device-quality': (call) => {
    const user = call.selfAtTheDoor(call.params.userId);
    const maxDevices = call.accounts.deviceLimit(user);
    // An undefined limit means any number of devices, hence no restriction.
    return { restrictionEnabled: maxDevices !== undefined, maxDevices, platforms: user.supportedPlatforms ?? allPlatforms };
  },

  'GET ott/users/devices/user/:userId': (call) => call.selfAtTheDoor(call.params.userId).devices ?? [],
  'DELETE ott/users/devices/:deviceId/user/:userId': (call) => {
    const user = call.selfAtTheDoor(call.params.userId);
    // `signOut` tells whether there was such a device, and if not the app gets a 404.
    if (!call.accounts.signOut(user._id, call.params.deviceId!)) throw new RequestError(404, 'This device is not signed in');
    return { _id: call.params.deviceId };
  },
  // No record tells a device that it has been signed out.
  'GET ott/users/devices/:deviceId': ({ library, params }) =>
    library.viewer.user?.devices?.find(({ _id }) => _id === params.deviceId) ?? {},

  'POST ott/users/polls/:userId pollId response': (call) => {
    const user = call.self(call.params.userId);
    const poll = found(call.state.find('polls', call.text('pollId')));
    const answer = { userId: user._id, pollId: poll._id, response: Number(call.body.response) };
    // An answer stays if its user or its poll differs. Only this user's earlier answer to this
    // poll goes, so each user has one answer a poll.
    const others = call.state.pollAnswers.filter(({ userId, pollId }) => userId !== answer.userId || pollId !== answer.pollId);
    call.state.pollAnswers = [...others, answer];
    return answer;
  },
  'GET ott/users/polls/:userId ?pollId': (call) => {
    const user = call.self(call.params.userId);
    return call.state.pollAnswers.find(({ userId, pollId }) => userId === user._id && pollId === call.query.get('pollId'));
  },
};
