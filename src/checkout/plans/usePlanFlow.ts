import { useEffect, useState } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { useRecord, type RecordQuery } from '../../core/data/useRecord';
import { getCountryFromIp } from '../../services/base/country';
import type { BillingAddress } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { isComplete, tidyAddress, toAddressText, type AddressText } from './address';
import type { FlowCurrency, TaxArea } from './priceSummary';

const HOME = 'India';
const TAXED_APART = 'Maharashtra';
const DAY = 86400000;

/** The state that a pin code lies in. One answer never stands in for another's: each is kept by its own code. */
const stateOf = (pincode: string): RecordQuery<string> => ({
  key: ['pincode', pincode],
  read: async () => (await new SDKFactory().create('packages').getPincodeInfo(pincode))?.state,
  fresh: DAY,
});

/** The country that the device is in. Where that can't be told, its people pay in rupees. */
export function useBuyersCountry(): { userCountry: string; currency: FlowCurrency } {
  const [userCountry, setUserCountry] = useState(HOME);
  useEffect(() => {
    void getCountryFromIp().then((country) => setUserCountry(country === 'none' ? HOME : country));
  }, []);
  return { userCountry, currency: userCountry === HOME ? 'INR' : 'USD' };
}

/** Until the answer comes, and when none does, the full rate of the other states counts. */
export function useTaxArea(pincode: string | undefined): TaxArea {
  const { data, state } = useRecord(pincode ? stateOf(pincode) : undefined);
  if (state !== 'ready') return 'another state';
  if (!data) return 'no state';
  return data === TAXED_APART ? 'Maharashtra' : 'another state';
}

/** The billing address of a purchase: the buyer's own, kept with the profile when it changes. */
export function useBillingAddress() {
  const [userAddress, setUserAddress] = useState<BillingAddress | undefined>(() => {
    const known = tidyAddress(toAddressText(DataContext.get().user?.billingAddress));
    return isComplete(known) ? known : undefined;
  });
  const [isSaving, setSaving] = useState(false);

  /** Whether it was taken. */
  async function saveAddress(typed: AddressText): Promise<boolean> {
    const billingAddress = tidyAddress(typed);
    if (!isComplete(billingAddress)) {
      Toast.showWarning('Please fill all fields');
      return false;
    }
    const { user, setUser } = DataContext.get();
    setSaving(true);
    try {
      if (user) await new SDKFactory().create('user').updateProfile({ billingAddress });
    } catch (error) {
      console.error('The billing address was not saved:', error);
      Toast.showWarning('The address could not be saved. Please try again.');
      return false;
    } finally {
      setSaving(false);
    }
    void setUser();
    Toast.showInfo('Profile Updated Successfully');
    setUserAddress(billingAddress);
    return true;
  }
  return { userAddress, saveAddress, isSaving };
}
