export {
  changePassword,
  deleteCustomer,
  setCustomerSelectedStore,
  updateCustomerMobile,
} from './account';
export {
  createCustomerAddress,
  deleteAddress,
  setDefaultAddress,
  updateCustomerAddress,
} from './addresses';
export {
  fetchCustomerProfile,
  getCustomerDirectCall,
  getCustomerProfile,
  getSignedInCustomer,
  reloadCustomerProfile,
  updateProfile,
} from './profile';
export { completeSignIn, setAuthToken } from './completeSignIn';
export {
  checkCustomerExist,
  createNewCustomer,
  forgotCustomerPassword,
  generateOTP,
  getNewTokenFromBrivos,
  onSuccessSocialLogin,
  signInCustomer,
  updateCustomerAction,
  verifyOTP,
} from './signIn';
export { getVouchersAndCouponsList } from './vouchers';
