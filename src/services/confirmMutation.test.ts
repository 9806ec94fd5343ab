import { store } from '#/core/store';

import { signIn, testBackend } from '../../backend/testing';
import {
  type AddressData,
  completeSignIn,
  createCustomerAddress,
  updateCustomerAddress,
  updateProfile,
} from './customer';

const { shop, faults } = testBackend();

beforeEach(async () => void (await completeSignIn({ token: signIn(shop) })));

const names = { firstName: 'Leila', lastName: 'Haddad' };

const villa = { flatNo: '9', address1: 'Mirdif - Dubai', latitude: '25.2', isDefault: true };

const office = () => store.getState().auth.userProfile!.address![1]!;

/** Sends the whole address, as the form does. */
function changeOffice(changed: AddressData) {
  const { _id, isVerifiedAddress: _isVerified, ...saved } = office();
  return updateCustomerAddress(_id, { ...saved, ...changed });
}

const changes: [name: string, service: string, () => Promise<{ success: boolean }>][] = [
  ['name', 'customer', () => updateProfile(names)],
  ['new address', 'customer', () => createCustomerAddress(villa)],
  ['alternative phone number', 'customer', () => changeOffice({ alternateTelephone: '43112223' })],
  ['removed company name', 'customer', () => changeOffice({ companyName: undefined })],
];

test.each(changes)(
  'a change counts as saved if only its response was lost: %s',
  async (_, service, change) => {
    faults.set({ service, kind: 'down', times: 1 });
    expect((await change()).success).toBe(false);
    faults.set({ service, kind: 'lost', times: 1 });
    expect((await change()).success).toBe(true);
  },
);
