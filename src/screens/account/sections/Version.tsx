import { VelmoraText } from '#/components';
import { VERSION } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { device } from '#/platform/device';

export function Version() {
  const { label } = useTexts(SCREEN_NAME_MY_ACCOUNT, VERSION, { label: '' });
  return (
    <VelmoraText variant="xxs13" center marginTop={16}>
      {`${label}${device.appVersion}`}
    </VelmoraText>
  );
}
