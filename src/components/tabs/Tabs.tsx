import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { Touchable } from '../touch/Touchable';

interface TabsProps<Id extends string> {
  /** For screen readers. */
  label: string;
  tabs: readonly { id: Id; label: string }[];
  selected?: Id;
  onSelect: (id: Id) => void;
  variant: 'boxes' | 'pills' | 'underlined';
  style?: StyleProp<ViewStyle>;
}

export function Tabs<Id extends string>({
  label,
  tabs,
  selected,
  onSelect,
  variant,
  style,
}: TabsProps<Id>) {
  const { row, tab, selectedTab, text, selectedTextColor } = variants[variant];
  return (
    <View role="tablist" accessibilityLabel={label} style={[styles.row, row, style]}>
      {tabs.map(({ id, label: tabLabel }) => {
        const isSelected = id === selected;
        return (
          <Touchable
            key={id}
            label={tabLabel}
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected }}
            onPress={() => onSelect(id)}
            style={[styles.tab, tab, isSelected && selectedTab]}
          >
            <VelmoraText {...text} center color={isSelected ? selectedTextColor : palette.black}>
              {tabLabel}
            </VelmoraText>
          </Touchable>
        );
      })}
    </View>
  );
}

interface TabStyle {
  row?: ViewStyle;
  tab: ViewStyle;
  selectedTab: ViewStyle;
  text: Pick<ComponentProps<typeof VelmoraText>, 'variant' | 'mediumText' | 'bold'>;
  selectedTextColor: string;
}

const variants: Record<TabsProps<string>['variant'], TabStyle> = {
  boxes: {
    tab: {
      flex: 1,
      borderWidth: 1,
      borderColor: palette.grey_3,
      backgroundColor: palette.white,
    },
    selectedTab: { borderColor: palette.black, backgroundColor: palette.black },
    text: { variant: 'T14' },
    selectedTextColor: palette.white,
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
    text: { variant: 'T14', mediumText: true },
    selectedTextColor: palette.white,
  },
  underlined: {
    tab: { flex: 1 },
    selectedTab: { borderBottomWidth: 2, borderColor: palette.black },
    text: { variant: 'T15', bold: true },
    selectedTextColor: palette.black,
  },
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { minHeight: 44, justifyContent: 'center' },
});
