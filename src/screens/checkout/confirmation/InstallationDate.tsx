import { MainButton } from '#/components';
import { SCREEN_NAME_ORDER_CONFIRMATION } from '#/core/constants/screens';
import { navigate } from '#/core/routes';
import { useSwitches } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { pageOfSite } from '#/screens/account/webPage/site';

import { useConfirmationTexts } from './texts';

const switches = { enableInstallationButton: false, installationUrlPart: 'my-account/orders' };

/** Customers agree on the day of the installation on the web site. */
export function InstallationDate() {
  const { setInstallmentLabel } = useConfirmationTexts();
  const { enableInstallationButton, installationUrlPart } = useSwitches(
    SCREEN_NAME_ORDER_CONFIRMATION,
    'Order Confirmation Data',
    switches,
  );
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  if (!enableInstallationButton || !isSignedIn) return null;
  return (
    <MainButton
      isSmall
      label={setInstallmentLabel}
      onPress={() =>
        navigate('MY_ACCOUNT_WEB_VIEW', { url: pageOfSite(`${installationUrlPart}?isApp=1`) })
      }
    />
  );
}
