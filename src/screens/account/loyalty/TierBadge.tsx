import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, VelmoraText } from '#/components';

import { type TovraTexts, useTovraTexts } from './texts';

interface Look {
  ground: string;
  color: string;
  icon: IconName;
}

const usual: Look = { ground: palette.tier_Blue, color: palette.white, icon: 'medal' };

/** The label for a tier whose name contains the word; the first that fits counts. */
const labels: [word: string, label: keyof TovraTexts & `${string}Member`][] = [
  ['platinum', 'platinumMember'],
  ['gold', 'goldMember'],
  ['silver', 'silverMember'],
];
const looks: [word: string, look: Look][] = [
  ['silver', { ground: '#E9E9EA', color: '#3A393A', icon: 'star' }],
  ['gold', { ...usual, ground: '#F5B326' }],
];

export function TierBadge({ name }: { name: string }) {
  const texts = useTovraTexts();
  const fits = ([word]: [string, unknown]) => name.includes(word);
  const label = labels.find(fits)?.[1];
  const { ground, color, icon } = looks.find(fits)?.[1] ?? usual;
  return (
    <View style={[styles.badge, { backgroundColor: ground }]}>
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
