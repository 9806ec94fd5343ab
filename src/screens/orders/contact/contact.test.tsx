import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { toast } from '#/platform/toast';
import { getScreensAndSettings } from '#/services/content';

import { CUSTOMER_CARE, outbox } from '../../../../backend/shop/outbox';
import { testBackend } from '../../../../backend/testing';
import { CustomerCare } from './CustomerCare';
import { EnquireyForm } from './EnquireyForm';

const { shop, faults } = testBackend();
const getReceivedMessages = () =>
  outbox(shop).flatMap(({ to, text }) => (to === CUSTOMER_CARE ? [text] : []));

const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(field), text);
const press = (name: string, role: 'button' | 'radio' = 'button') =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })));

describe('callback request', () => {
  const countRequiredErrors = () => screen.queryAllByText(/required!/).length;

  test('requires a name, a valid local number and a reason, and keeps the draft', async () => {
    store.dispatch(setCountry('qa'));
    await getScreensAndSettings({ language: 'en', country: 'qa' });
    const { unmount } = renderWithProviders(<CustomerCare onClose={() => {}} />);
    screen.getByText(/\+974/);
    await press('SUBMIT');
    screen.getByText('Name is required!');
    type('Name', 'H');
    expect(countRequiredErrors()).toBe(0);

    type('Name', 'Huda');
    type('Mobile Number', '123');
    screen.getByText('Please enter a valid Qatari mobile number');
    await press('Please select request type');
    await press('Others', 'radio');
    await press('SUBMIT');
    expect(getReceivedMessages()).toEqual([]);

    type('Mobile Number', '+974 5512 3456');
    faults.set({ service: 'orders', kind: 'down', times: 1 });
    await press('SUBMIT');
    // The fields are disabled while the request is in flight.
    await waitFor(() => expect(screen.getByPlaceholderText('Mobile Number')).toBeEnabled());
    expect(getReceivedMessages()).toEqual([]);
    await press('SUBMIT');
    await screen.findByText('Thank you for contacting us. We will get back to you shortly.');
    expect(getReceivedMessages()).toEqual(['Please call Huda on 55123456: Others']);

    unmount();
    renderWithProviders(<CustomerCare onClose={() => {}} />);
    screen.getByDisplayValue('55123456');
  });

  test('doesn’t show the draft of another session', () => {
    const { unmount } = renderWithProviders(<CustomerCare onClose={() => {}} />);
    type('Name', 'Huda');
    unmount();
    store.dispatch(setCountry('om'));
    renderWithProviders(<CustomerCare onClose={() => {}} />);
    expect(screen.queryByDisplayValue('Huda')).toBeNull();
  });
});

describe('store enquiry', () => {
  const fillForm = () => {
    type('First Name', 'Huda');
    type('Last Name', 'Saif');
    type('Email', 'huda@home.museum');
    type('Mobile', '551234567');
    type('Comments', 'Is it soft?');
  };
  const measuredItems = [{ sku: '7', name: 'Lawn', area: 32, estimatedPrice: 2016 }];

  test('is sent to the selected store with the measurements, and can be retried', async () => {
    const show = jest.spyOn(toast, 'show');
    renderWithProviders(
      <EnquireyForm leadType="grasscarpet" product_features={measuredItems} onClose={() => {}} />,
    );
    await screen.findByRole('radio', { name: 'Velmora Home, Al Quoz' });
    await press('Submit');
    screen.getByText('Please enter your first name');
    expect(screen.queryByText('Please choose a store')).toBeNull();
    fillForm();
    await press('Submit');
    screen.getByText('Please choose a store');

    await press('Velmora Home, Al Quoz', 'radio');
    faults.set({ service: 'leads', kind: 'down', times: 1 });
    const expectToast = (props: object) =>
      waitFor(() => expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ props })));
    await press('Submit');
    await expectToast({ message: 'Something went wrong', success: false });
    await press('Submit');
    await expectToast({ message: 'Submitted successfully', success: true });
    expect(getReceivedMessages()).toEqual([
      'Enquiry (grasscarpet; Lawn, 7, 32 m²) from Huda Saif, 551234567, huda@home.museum for Velmora Home, Al Quoz: Is it soft?',
    ]);
  });

  test('"Try again" reloads the stores', async () => {
    faults.set({ service: 'stores', kind: 'down', times: 1 });
    renderWithProviders(<EnquireyForm onClose={() => {}} />);
    await screen.findByRole('button', { name: 'Try again' });
    expect(screen.queryByText('Select Your Nearest Store')).toBeNull();
    await press('Try again');
    await screen.findByText('Select Your Nearest Store');
  });
});
