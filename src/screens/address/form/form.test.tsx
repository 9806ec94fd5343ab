import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import type { CountryCode } from '#/core/constants/countries';
import { store } from '#/core/store';
import { setCountry, setLogout, setUserToken } from '#/core/store/auth';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import { AddressInputForm } from './AddressInputForm';
import {
  type AddressFormValues,
  getEnteredFields,
  getLocationFields,
  type LocationFields,
} from './addressFields';

testBackend();

const values: AddressFormValues = {
  firstName: 'Sara',
  lastName: 'Haddad',
  email: 'sara@example.com',
  telephone: '501234567',
  alternateTelephone: '',
  flatNo: '12',
  addressType: 'home',
  hasCompany: false,
  companyName: '',
  trnNo: '',
  companyInfoForBilling: false,
};

const onSave = jest.fn();

async function renderForm(
  initial: Partial<AddressFormValues>,
  country: CountryCode = 'ae',
  place?: LocationFields,
) {
  store.dispatch(setCountry(country));
  await getScreensAndSettings({ language: 'en', country });
  renderWithProviders(
    <AddressInputForm
      initial={{ ...values, ...initial }}
      place={place}
      onShowMap={jest.fn()}
      onSave={onSave}
    />,
  );
}

const submit = () =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: 'SAVE ADDRESS' })));

beforeEach(() => {
  store.dispatch(setLogout());
  onSave.mockClear();
});

test.each<[CountryCode, string, string | undefined]>([
  ['ae', '+971 050 123 4567', '501234567'],
  ['ae', '0509719712', '509719712'],
  ['ae', '36123456', undefined],
  ['bh', '+973 36123456', '36123456'],
  ['bh', '501234567', undefined],
  ['qa', '5512 3456', '55123456'],
  ['qa', '5512345', undefined],
  ['om', '+968 96812345', '96812345'],
  ['om', '31234567', undefined],
])('country %s: mobile number %s is saved as %s', async (country, entered, saved) => {
  await renderForm({ telephone: '' }, country);
  fireEvent.changeText(screen.getByPlaceholderText('Mobile number'), entered);
  await submit();
  if (saved) expect(onSave).toHaveBeenCalledWith({ ...values, telephone: saved });
  else expect(screen.getByText(/^Please enter a valid .* mobile number$/)).toBeOnTheScreen();
});

test.each<[string, Partial<AddressFormValues>]>([
  ['Please enter your first name', { firstName: '', lastName: '' }],
  ['Please enter a valid email address', { email: 'sara@example', telephone: '' }],
  ['Please enter your mobile number', { telephone: '', flatNo: '' }],
  ['Please enter your apartment, villa or office', { flatNo: '', alternateTelephone: '1' }],
  ['Please enter a valid phone number', { alternateTelephone: '5012345', hasCompany: true }],
  ['Company Name is required', { hasCompany: true }],
  ['TRN Number is required', { hasCompany: true, companyName: 'Haddad Studio' }],
])('only the first error is shown: %s', async (message, invalidValues) => {
  await renderForm(invalidValues);
  await submit();
  expect(screen.getAllByText(/required|^Please /).map(({ props }) => props.children)).toEqual([
    message,
  ]);
  expect(onSave).not.toHaveBeenCalled();
});

test('the email field is hidden for signed-in customers', async () => {
  store.dispatch(setUserToken('token'));
  await renderForm({ email: '' });
  expect(screen.queryByPlaceholderText('Email')).toBeNull();
  await submit();
  expect(onSave).toHaveBeenCalled();
});

const component = (type: string, long_name: string, short_name = long_name) => ({
  types: [type, 'political'],
  long_name,
  short_name,
});
const point = { latitude: 25.27, longitude: 55.31 };
const countryFields = {
  city: 'ae',
  region: 'ae',
  country: 'AE',
  countryCode: 'ae',
  address1: 'ae',
};

test.each([
  [
    'components of the first result',
    {
      results: [
        {
          formatted_address: 'Deira - Dubai',
          address_components: [component('locality', 'Dubai'), component('country', 'UAE', 'AE')],
        },
      ],
      plus_code: { global_code: '7HQQ79+22' },
    },
    { city: 'Dubai', region: 'ae', address1: 'Deira - Dubai', plusCode: '7HQQ79+22' },
  ],
  [
    'components in separate results',
    {
      results: [
        { formatted_address: 'Deira' },
        { types: ['country'], address_components: [component('country', 'Bahrain', 'BH')] },
        { types: ['locality'], address_components: [component('locality', 'Manama')] },
      ],
    },
    { city: 'Manama', country: 'BH', countryCode: 'bh', mapData: 'Deira', plusCode: 'ae' },
  ],
  ['an empty response', {}, countryFields],
])('location fields are read from the geocoder: %s', (_case, geocode, expected) => {
  const record = getLocationFields({ ...point, geocode }, 'ae');
  expect(record).toMatchObject({ latitude: '25.27', longitude: '55.31', ...expected });
});

test('hidden and empty fields aren’t submitted', () => {
  const company = { companyName: 'Haddad Studio', trnNo: '100', companyInfoForBilling: true };
  const entered = {
    firstName: 'Sara',
    lastName: 'Haddad',
    telephone: '501234567',
    flatNo: '12',
    addressType: 'home',
  };
  expect(getEnteredFields({ ...values, ...company })).toEqual(entered);
  expect(getEnteredFields({ ...values, ...company, hasCompany: true })).toEqual({
    ...entered,
    ...company,
  });
});
