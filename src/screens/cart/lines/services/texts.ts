import { MY_CART_PRODUCT_CARD } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  installationChargeLabel: 'Installation Charges',
  addInstallationChargeLabel: 'Hey, you missed adding the installation. Do you want to add it?',
  addInstallationButtonLabel: 'ADD INSTALLATION',
  changeYourInstallationLabel: 'Choose Your Installation Type',
  generalInstallationLabel: 'Installation fees are determined based on your City Limits',
  installationFeeDetermineLabel: '   Installation fees are determined based on your surface type.',
  buttonLabel: 'Installation Guide',
  freeLabel: 'FREE',
  installationAddedLabel: 'Installation added',
  installationRemovedLabel: 'Installation removed',
};

export const useServiceTexts = () => useTexts(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, defaults);
