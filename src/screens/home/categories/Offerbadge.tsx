import { type StyleProp, View, type ViewStyle } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { CATEGORY_CONTENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import type { PageWidget } from '#/core/records/content';
import { useConfig } from '#/core/settings';

const defaultConfig = { showOfferBadgeStrip: false };

interface OfferbadgeProps extends Pick<PageWidget, 'badgeText' | 'badgeBg' | 'badgeColor'> {
  style?: StyleProp<ViewStyle>;
}

export function Offerbadge({ badgeText, badgeBg, badgeColor, style }: OfferbadgeProps) {
  const areBadgesShown = useAreBadgesShown();
  if (!badgeText || !areBadgesShown) return null;
  return (
    <View style={[box, { backgroundColor: badgeBg || palette.red_2 }, style]}>
      <VelmoraText variant="T11" mediumText center color={badgeColor || palette.white}>
        {badgeText}
      </VelmoraText>
    </View>
  );
}

export const useAreBadgesShown = () =>
  useConfig(SCREEN_NAME_CATEGORY, CATEGORY_CONTENT, defaultConfig).showOfferBadgeStrip;

const box: ViewStyle = {
  alignSelf: 'flex-start',
  paddingHorizontal: 6,
  paddingVertical: 2,
  borderRadius: 4,
};
