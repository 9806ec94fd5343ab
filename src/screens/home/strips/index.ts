export { AppUpdateStrip } from './AppUpdateStrip';
export { ChooseLocationStrip } from './ChooseLocationStrip';
export { EnvironmentLabel } from './EnvironmentLabel';
export { LogoCallBackSearchHeader } from './LogoCallBackSearchHeader';
export { ShipmentStrip } from './ShipmentStrip';
export { SignInStrip } from './SignInStrip';
