import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, VelmoraText } from '#/components';

import { type TovraTexts, useTovraTexts } from './texts';

interface BadgeStyle {
  backgroundColor: string;
  color: string;
  icon: IconName;
}

const defaultStyle: BadgeStyle = {
  backgroundColor: palette.tier_Blue,
  color: palette.white,
  icon: 'medal',
};

/** Labels by a word in the tier name. The first match applies. */
const labels: [word: string, label: keyof TovraTexts & `${string}Member`][] = [
  ['platinum', 'platinumMember'],
  ['gold', 'goldMember'],
  ['silver', 'silverMember'],
];
const badgeStyles: [word: string, style: BadgeStyle][] = [
  ['silver', { backgroundColor: '#E9E9EA', color: '#3A393A', icon: 'star' }],
  ['gold', { ...defaultStyle, backgroundColor: '#F5B326' }],
];

export function TierBadge({ name }: { name: string }) {
  const texts = useTovraTexts();
  const matchesName = ([word]: [string, unknown]) => name.includes(word);
  const label = labels.find(matchesName)?.[1];
  const { backgroundColor, color, icon } = badgeStyles.find(matchesName)?.[1] ?? defaultStyle;
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Icon name={icon} size={18} color={color} />
      <VelmoraText variant="T14" mediumText color={color}>
        {label ? texts[label] : name}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 18,
    borderRadius: 20,
  },
});
