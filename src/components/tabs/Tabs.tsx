import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface TabsProps<Id extends string> {
  tabs: readonly { id: Id; label: string }[];
  selected?: Id;
  onSelect: (id: Id) => void;
  variant: 'boxes' | 'pills' | 'underlined';
  style?: StyleProp<ViewStyle>;
}

/** The titles of two or three parts of a page, of which one is shown. */
export function Tabs<Id extends string>({
  tabs,
  selected,
  onSelect,
  variant: look,
  style,
}: TabsProps<Id>) {
  const { row, tab, selectedTab, words, color } = looks[look];
  return (
    <View role="tablist" style={[styles.row, row, style]}>
      {tabs.map(({ id, label }) => {
        const isSelected = id === selected;
        return (
          <Touchable
            key={id}
            label={label}
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected }}
            onPress={() => onSelect(id)}
            style={[styles.tab, tab, isSelected && selectedTab]}
          >
            <VelmoraText {...words} center color={isSelected ? color : palette.black}>
              {label}
            </VelmoraText>
          </Touchable>
        );
      })}
    </View>
  );
}

interface Look {
  row?: ViewStyle;
  tab: ViewStyle;
  selectedTab: ViewStyle;
  words: Pick<ComponentProps<typeof VelmoraText>, 'variant' | 'mediumText' | 'bold'>;
  /** Of the selected title. */
  color: string;
}

const looks: Record<TabsProps<string>['variant'], Look> = {
  boxes: {
    tab: {
      flex: 1,
      borderWidth: 1,
      borderColor: palette.grey_3,
      backgroundColor: palette.white,
    },
    selectedTab: { borderColor: palette.black, backgroundColor: palette.black },
    words: { variant: 'T14' },
    color: palette.white,
  },
  pills: {
    row: { justifyContent: 'center', gap: 10 },
    tab: {
      minWidth: 110,
      paddingHorizontal: 20,
      borderRadius: 22,
      backgroundColor: palette.white,
    },
    selectedTab: { backgroundColor: palette.black_3 },
    words: { variant: 'T14', mediumText: true },
    color: palette.white,
  },
  underlined: {
    tab: { flex: 1 },
    selectedTab: { borderBottomWidth: 2, borderColor: palette.black },
    words: { variant: 'T15', bold: true },
    color: palette.black,
  },
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { minHeight: 44, justifyContent: 'center' },
});
