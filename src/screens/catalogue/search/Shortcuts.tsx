import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, Seperator, Touchable, useLanguage, VelmoraText } from '#/components';
import { CategoryIcon } from '#/components/icon/CategoryIcon';
import type { SubCategories } from '#/core/records/listing';

import { Chip, chipRow } from './Chip';
import { openShortcut, type Shortcut } from './search';

interface ShortcutsProps {
  query: string;
  suggestion: string;
  subCategories: SubCategories;
}

/** Subcategories of a suggestion: rows with icons, or chips if the first one has no icon. */
export function Shortcuts({ query, suggestion, subCategories }: ShortcutsProps) {
  const language = useLanguage();
  const getName = (shortcut: Shortcut) => shortcut[`name_${language}`] || shortcut.name_en || '';
  const shortcuts = (subCategories.divecategories ?? []).filter(getName);
  const hasIcons = Boolean(shortcuts[0]?.svgPath);

  const open = (shortcut: Shortcut) => {
    const value = hasIcons ? shortcut.text || getName(shortcut) : shortcut.filterValue;
    openShortcut({ suggestion, filter: subCategories.filter_Att, value, query });
  };

  if (!hasIcons) {
    return (
      <View style={chipRow}>
        {shortcuts.map((shortcut, index) => (
          <Chip key={index} label={getName(shortcut)} onPress={() => open(shortcut)} />
        ))}
      </View>
    );
  }
  return shortcuts.map((shortcut, index) => (
    <Fragment key={index}>
      {index > 0 && <Seperator />}
      <Touchable label={getName(shortcut)} onPress={() => open(shortcut)} style={styles.row}>
        <View style={styles.icon}>
          <CategoryIcon file={shortcut.svgPath?.split('SearchSvg/')[1] ?? ''} />
        </View>
        <VelmoraText variant="T13" mediumText style={styles.name}>
          {getName(shortcut)}
        </VelmoraText>
      </Touchable>
    </Fragment>
  ));
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: palette.grey_10,
  },
  name: { flexShrink: 1 },
});
