import { useFrameSize, AutoHeightImage } from '#/components';
import { APP_BANNER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { type ByCountry, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

const defaultTexts = { urls: {} as ByCountry<{ url?: string }> };

export function AppBanner() {
  const { urls } = useTexts(SCREEN_NAME_MY_ACCOUNT, APP_BANNER, defaultTexts);
  const country = useAppSelector((state) => state.auth.country);
  const { width } = useFrameSize();
  const url = urls[country]?.url;
  return url ? <AutoHeightImage key={url} uri={url} width={width} /> : null;
}
