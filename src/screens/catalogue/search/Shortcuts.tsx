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

/** Parts of what a suggestion finds: rows with drawings, or chips if the first has none. */
export function Shortcuts({ query, suggestion, subCategories }: ShortcutsProps) {
  const language = useLanguage();
  const nameOf = (part: Shortcut) => part[`name_${language}`] || part.name_en || '';
  const shortcuts = (subCategories.divecategories ?? []).filter(nameOf);
  const hasIcons = Boolean(shortcuts[0]?.svgPath);

  const open = (part: Shortcut) => {
    const value = hasIcons ? part.text || nameOf(part) : part.filterValue;
    openShortcut({ suggestion, filter: subCategories.filter_Att, value, query });
  };

  if (!hasIcons) {
    return (
      <View style={chipRow}>
        {shortcuts.map((part, place) => (
          <Chip key={place} label={nameOf(part)} onPress={() => open(part)} />
        ))}
      </View>
    );
  }
  return shortcuts.map((part, place) => (
    <Fragment key={place}>
      {place > 0 && <Seperator />}
      <Touchable label={nameOf(part)} onPress={() => open(part)} style={styles.row}>
        <View style={styles.icon}>
          <CategoryIcon file={part.svgPath?.split('SearchSvg/')[1] ?? ''} />
        </View>
        <VelmoraText variant="T13" mediumText style={styles.name}>
          {nameOf(part)}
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
