import { CONTENTS } from '#/core/constants/componentKeys';
import { FORCE_UPDATE_SCREEN } from '#/core/constants/screens';
import { isOlderThan } from '#/core/device';
import { readConfig, useConfig } from '#/core/settings';

export const isUpdateRequired = () =>
  isTooOld(readConfig(FORCE_UPDATE_SCREEN, CONTENTS, defaultConfig));

export const useIsUpdateRequired = () =>
  isTooOld(useConfig(FORCE_UPDATE_SCREEN, CONTENTS, defaultConfig));

const defaultConfig = { minimalVersionV2: '1.0.0' };

const isTooOld = ({ minimalVersionV2 }: typeof defaultConfig) => isOlderThan(minimalVersionV2);
