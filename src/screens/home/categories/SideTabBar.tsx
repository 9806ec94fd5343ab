import { ScrollView, StyleSheet, View } from 'react-native';

import { palette, Touchable, useCommonStrings, useFrameSize, VelmoraText } from '#/components';
import type { PageTab } from '#/core/records/content';

import { Offerbadge } from './Offerbadge';

interface SideTabBarProps {
  selectTabs: PageTab[];
  selectedCategorieData?: PageTab;
  onselectCategorie: (tab: PageTab) => void;
}

export function SideTabBar({
  selectTabs,
  selectedCategorieData,
  onselectCategorie,
}: SideTabBarProps) {
  const width = useSideTabWidth();
  const { categories } = useCommonStrings();
  return (
    <View role="tablist" accessibilityLabel={categories} style={[styles.bar, { width }]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        // A tap on the status bar of an iPhone scrolls the categories beside it.
        scrollsToTop={false}
      >
        {selectTabs.map((tab, index) => {
          const isSelected = tab === selectedCategorieData;
          return (
            <Touchable
              key={index}
              accessibilityRole="tab"
              accessibilityState={{ selected: isSelected }}
              onPress={() => onselectCategorie(tab)}
              style={[styles.tab, isSelected && styles.selected]}
            >
              <Offerbadge {...tab} />
              <VelmoraText variant="xxs13">{tab.title}</VelmoraText>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** Wide enough for long words such as "Accessories" on narrow windows. */
export const useSideTabWidth = () => Math.max(90, Math.round(useFrameSize().width * 0.27));

const styles = StyleSheet.create({
  bar: { backgroundColor: palette.white_2 },
  tab: {
    minHeight: 56,
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: palette.white,
  },
  selected: { backgroundColor: palette.white },
});
