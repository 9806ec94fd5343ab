import { MainButton } from '#/components';
import { SCREEN_NAME_ORDER_CONFIRMATION } from '#/core/constants/screens';
import { navigate } from '#/core/routes';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';

import { useConfirmationTexts } from './texts';

const defaultConfig = { enableInstallationButton: false, installationUrlPart: 'my-account/orders' };

/** Opens the customer’s orders on the website, where they can schedule the installation. */
export function ScheduleInstallationButton() {
  const { setInstallmentLabel } = useConfirmationTexts();
  const { enableInstallationButton, installationUrlPart } = useConfig(
    SCREEN_NAME_ORDER_CONFIRMATION,
    'Order Confirmation Data',
    defaultConfig,
  );
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  if (!enableInstallationButton || !isSignedIn) return null;
  return (
    <MainButton
      isSmall
      label={setInstallmentLabel}
      onPress={() =>
        navigate('MY_ACCOUNT_WEB_VIEW', { url: getSiteUrl(`${installationUrlPart}?isApp=1`) })
      }
    />
  );
}
