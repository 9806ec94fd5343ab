import { CONTENTS } from '#/core/constants/componentKeys';
import { FORCE_UPDATE_SCREEN } from '#/core/constants/screens';
import { isNewerVersion } from '#/core/format';
import { readConfig, useConfig } from '#/core/settings';
import { device } from '#/platform/device';

/** Whether the shop no longer serves this version of the app. */
export const isUpdateRequired = () => isTooOld(readConfig(FORCE_UPDATE_SCREEN, CONTENTS, switches));

export const useIsUpdateRequired = () =>
  isTooOld(useConfig(FORCE_UPDATE_SCREEN, CONTENTS, switches));

const switches = { minimalVersionV2: '1.0.0' };

const isTooOld = ({ minimalVersionV2 }: typeof switches) =>
  isNewerVersion(minimalVersionV2, device.appVersion);
