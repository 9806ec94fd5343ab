import { SELF_INSTALLATION } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

import { useProductPage } from '../page';
import { PdpMessage } from './PdpMessage';

const defaults = {
  header: 'Self installation required',
  description: 'This product requires self-installation. User-friendly instruction manual included',
};

const defaultConfig = { conditionValues: ['Installation Not Provided', 'التركيب غير متوفر'] };

export function SelfInstallation() {
  const texts = useTexts(SCREEN_NAME_PDP, SELF_INSTALLATION, defaults);
  const { conditionValues } = useConfig(SCREEN_NAME_PDP, SELF_INSTALLATION, defaultConfig);
  const { installation_type: type = '' } = useProductPage().otherProductFields;
  if (!conditionValues.includes(type)) return null;
  return <PdpMessage icon="tools" {...texts} />;
}
