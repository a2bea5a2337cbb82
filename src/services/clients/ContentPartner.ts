/*
 * Sends the registration form of a content partner to the organisation that the page's
 * configuration names. The form goes out as it was filled in, and the caller gets the raw reply,
 * so a refusal has to be looked for there.
 */
import { PlatformUtility } from '../../base/PlatformUtility';
import type { Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import { pageConfiguration } from '../environment/pageConfiguration';

export type PartnerText =
  | 'name'
  | 'channelName'
  | 'channelUserName'
  | 'shortDescription'
  | 'logo'
  | 'companyName'
  | 'email'
  | 'phone'
  | 'website'
  | 'legalName'
  | 'address'
  | 'gstNumber'
  | 'panNumber'
  | 'contentTypes'
  | 'contentAmount'
  | 'contentLanguage'
  | 'originalContent'
  | 'otherInformation';
export type PartnerAgreement = 'termsAgreed' | 'infoAccuracyAgreed' | 'deliveryGuidelinesAgreed' | 'exclusiveRightsAgreed';

/**
 * Texts may be missing, but each agreement has to be present as true or false. The type does not
 * demand that it is true.
 */
export type ContentPartnerForm = Partial<Record<PartnerText, string | string[] | boolean>> & Record<PartnerAgreement, boolean>;

/** Registration of those who want to publish in the app. Offered on the web, whose page names the organisation. */
export class ContentPartner extends SDK {
  constructor() {
    // Read once, when the client is made, and fixed in its base path: the page's configuration has
    // to be there before.
    const organisation = PlatformUtility.isWeb() ? pageConfiguration()?.orgId : null;
    super(`users/org/${organisation}/users/content-partner`);
  }

  sendContentPartnerRequest = (form: ContentPartnerForm) => this.request<Reply>({ verb: 'post', body: form });
}
