/*
 * Exercises the customer GraphQL and REST endpoints through a test backend: sign-in, registration,
 * social accounts, addresses, account deletion, request tokens and loyalty membership. Calls go
 * through the backend's request functions, and codes are read back from the shop's outbox, as a
 * customer would read them from a message. A step that needs a code therefore has to come after
 * the request that sends it. The expectations also lean on the demo customers, such as Layla and
 * Yousef, and on the data they start with.
 */
import { issueIdToken } from '../../shop/customers/idTokens';
import { outbox } from '../../shop/outbox';
import { testBackend } from '../../testing';

const backend = testBackend();

const { headers } = backend;

/**
 * Covers GraphQL calls that don't depend on a particular country. Tests that need one, or need to
 * reuse or alter the headers, call the backend directly.
 */
const request = (query: string, variables?: object, email?: string) =>
  backend.requestGraphql('customer', query, variables, headers(email));

/**
 * Takes the first run of five digits in the outbox's first message. With an empty outbox the
 * regular expression runs on an empty string and the result is undefined, not an exception.
 */
const getSentCode = () => /\d{5}/.exec(outbox(backend.shop)[0]?.text ?? '')?.[0];

// The columns are what the customer types, the country, the expected screen and the number of
// messages sent. Rows three and four hold the same number, written locally and with its country
// prefix, and both have to find a customer.
test.each([
  ['new@example.com', 'ae', 'RegisterScreen', 0],
  ['layla@example.com', 'ae', 'PasswordLoginScreen', 0],
  ['501234567', 'ae', 'MobileOtpLoginScreen', 1],
  ['+971 50 123 4567', 'ae', 'MobileOtpLoginScreen', 1],
  // The same mobile number can belong to different customers in different countries.
  ['33123456', 'bh', 'MobileOtpLoginScreen', 1],
  ['33123456', 'qa', 'RegisterScreen', 0],
])('%s in %s continues with the %s', async (emailOrMobile, country, screenType, codes) => {
  const { getCustomerScreen } = await backend.requestGraphql(
    'customer',
    'mutation ($who: String!) { getCustomerScreen(emailOrMobile: $who) { screenType } }',
    { who: emailOrMobile },
    headers('', country),
  );
  expect(getCustomerScreen).toEqual({ screenType });
  // Only the code screen may send a message. The exact counts also need an outbox that doesn't
  // carry messages over from the previous row.
  expect(outbox(backend.shop)).toHaveLength(codes);
});

test('a sign-in code works once', async () => {
  await request('mutation { getCustomerScreen(emailOrMobile: "501234567") { email } }');
  // The default covers an undefined result of getSentCode, which then fails as an incorrect code.
  const verify = (otp = '') =>
    request('mutation ($input: verifyOtpInput!) { verifyOtp(input: $input) { token } }', {
      input: { otp, mobile: '501234567', otpType: 'signIn' },
    });
  await expect(verify('x')).rejects.toThrow('isn’t correct');
  expect((await verify(getSentCode())).verifyOtp.token).toBeTruthy();
  // The outbox still holds the same message, so this sends the same five digits again. They worked
  // one line earlier, so the refusal shows that the code was used up. The failed try with "x"
  // before that must not use it up.
  await expect(verify(getSentCode())).rejects.toThrow('isn’t correct');
});

test('a new customer can register and sign in with a password', async () => {
  const input = { email: 'Sara@example.com', mobile: '551234567', password: 'long enough 1' };
  const create = (otp?: string) =>
    request('query ($input: CreateCustomerInput!) { createCustomer(input: $input) { token } }', {
      input: { ...input, firstName: 'Sara', lastName: 'Naser', otp },
    });
  const generate = (mobile: string) =>
    request('mutation ($input: OtpInput!) { generateOtp(input: $input) { mobile } }', {
      input: { otpType: 'register', mobile, email: input.email },
    });

  // This number already belongs to a customer, so it is refused before a code is sent. The next
  // call uses a free number and puts the code in the outbox that create needs.
  await expect(generate('501234567')).rejects.toThrow('already exists');
  await generate(input.mobile);
  await expect(create('nope')).rejects.toThrow('isn’t correct');
  expect((await create(getSentCode())).createCustomer.token).toBeTruthy();

  const signIn = (password: string) =>
    request('mutation ($input: LoginCustomerInput!) { signInAuth(input: $input) { token } }', {
      input: { username: 'sara@example.com', password, loginMode: 'password' },
    });
  await expect(signIn('wrong')).rejects.toThrow('Incorrect');
  expect((await signIn(input.password)).signInAuth.token).toBeTruthy();
});

test('social sign-in requires a valid token, and a mobile number the first time', async () => {
  const identity = { provider: 'google', email: 'huda@example.com', firstName: 'Huda' } as const;
  const accessToken = issueIdToken(backend.shop, { ...identity, lastName: 'Saif' });
  const signInWithGoogle = async (token: string) => {
    const { getSocialAuthV2 } = await request(
      'mutation ($input: SocialLoginInput!) { getSocialAuthV2(input: $input) { screenType token } }',
      { input: { token, provider: 'google' } },
    );
    return getSocialAuthV2;
  };

  await expect(signInWithGoogle('')).rejects.toThrow('could not verify');
  // Replaces the last two characters, so the token keeps its length and nearly all its content but
  // no longer passes verification.
  await expect(signInWithGoogle(`${accessToken.slice(0, -2)}xx`)).rejects.toThrow(
    'could not verify',
  );
  // The token is valid but no customer has this email yet, so the answer asks for a mobile number
  // and leaves the session token empty.
  expect(await signInWithGoogle(accessToken)).toEqual({
    screenType: 'EnterSocialMobile',
    token: '',
  });

  await request(
    'mutation { generateOtp(input: { otpType: "verifySocialMob", mobile: "551112223" }) { mobile } }',
  );
  // The input carries no email, because the service reads it from the access token. The code has
  // to be requested for the same mobile number and purpose first.
  await request(
    `mutation ($input: registerSocialAccountWebInput!) {
      verifyAndregisterSocialAccountV2(input: $input) { token }
    }`,
    { input: { firstName: 'Huda', mobile: '551112223', accessToken, otp: getSentCode() } },
  );
  // The same access token now leads to a session, since registration created a customer with its
  // email.
  expect((await signInWithGoogle(accessToken)).token).toBeTruthy();
});

test('there’s always exactly one default address', async () => {
  const add = (isDefault: boolean) =>
    request(
      `mutation ($data: AddressDataIn) {
        createAddress(input: { addressData: $data }) { address { _id isDefault latitude } }
      }`,
      { data: { city: 'Dubai', latitude: '25.1', isDefault } },
      'layla@example.com',
    );
  const getDefaults = (addresses: { isDefault: boolean }[]) =>
    addresses.map(({ isDefault }) => isDefault);
  // Layla starts with two addresses, the first being the default. Adding one with isDefault false
  // makes three and leaves the default where it was.
  expect(getDefaults((await add(false)).createAddress.address)).toEqual([true, false, false]);
  const { address } = (await add(true)).createAddress;
  // The fourth address takes over as default and the first loses the flag. New addresses go to the
  // end, which is why index 3 is the one checked and deleted below.
  expect(getDefaults(address)).toEqual([false, false, false, true]);
  expect(address[3].latitude).toBe('25.1');
  await expect(
    request(
      `mutation ($id: String) { deleteAddressData(input: { _id: $id }) { message } }`,
      { id: address[3]._id },
      'layla@example.com',
    ),
  ).rejects.toThrow('can’t delete');
});

test('deleting the account signs out all devices', async () => {
  // Two sets of headers for one customer play the part of two devices. The deletion is sent with
  // the first, and the second must stop working.
  const [phone, browser] = [headers('layla@example.com'), headers('layla@example.com')];
  const deletion = 'mutation { deleteCustomer { message } }';
  const { deleteCustomer } = await backend.requestGraphql('customer', deletion, {}, phone);
  expect(deleteCustomer.message).toBe('success');
  const profile = 'mutation { getCustomerData(input: {}) { email } }';
  await expect(backend.requestGraphql('customer', profile, {}, browser)).rejects.toThrow(
    'Unauthorized request, Please login and try again',
  );
});

test('a request without a request token is rejected', async () => {
  // Removes only the request token and keeps the customer's other headers, so the refusal comes
  // from the guard and not from a missing sign-in.
  const { 'vlrc-token': _, ...others } = headers('layla@example.com');
  await expect(
    backend.requestGraphql('customer', '{ getWishlist { message } }', {}, others),
  ).rejects.toThrow('not verified');
});

test('an existing membership is linked after verifying its mobile number', async () => {
  const [yousef, noor] = [headers('yousef@example.com', 'om'), headers('noor@example.com', 'qa')];
  const requestTovra = (path: string, body: object, requestHeaders = yousef) =>
    backend.requestRest(`/customer/rest/tovra/${path}`, body, requestHeaders);

  // A number without a membership is still answered with status 201; only the screen name tells
  // the app what to do.
  const unknown = await requestTovra('getscreen', { MobileNumber: '55123456' }, noor);
  expect(unknown).toEqual({ status: 201, body: { screen: 'RegisterScreen' } });

  const existing = await requestTovra('getscreen', { MobileNumber: '92123456' });
  expect(existing.body.screen).toBe('OtpScreen');
  // A wrong PIN is reported through the status alone. The code sent by getscreen has to survive
  // this attempt, because the next call uses it.
  expect((await requestTovra('verifyotp', { MobileNumber: '92123456', PIN: 'x' })).status).not.toBe(
    201,
  );
  expect(
    (await requestTovra('verifyotp', { MobileNumber: '92123456', PIN: getSentCode() })).status,
  ).toBe(201);
  // The linked membership starts with 180 points, shown as 1.800 OMR, so one point is worth 0.010
  // OMR here.
  const { body } = await requestTovra('gettovradata', { tovraNumber: '7100098834' });
  expect(body.data).toMatchObject({
    AvailablePoints: 180,
    AvailableAmount: '1.800',
    Currency: 'OMR',
  });
});
