import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, VelmoraText } from '#/components';
import { PDP_PRODUCT_FEATURES_DESCRIPTION } from '#/core/constants/componentKeys';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME, SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

import { AttributeField } from './AttributeField';
import { type FieldGroup, hasContent, getSoldSeparately } from './soldSeparately';

interface ProductAttributeProps {
  group: FieldGroup;
}

/** A collapsible group of fields. */
export function ProductAttribute({ group }: ProductAttributeProps) {
  const { name, expand_by_default: isInitiallyOpen } = group;
  const [isOpen, setOpen] = useState(Boolean(isInitiallyOpen));
  return (
    <View>
      <Touchable
        label={name ?? ''}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.header}
      >
        <VelmoraText variant="T16" mediumText flex color={palette.black_3}>
          {name}
        </VelmoraText>
        <Icon name={isOpen ? 'chevronUp' : 'chevronDown'} size={20} />
      </Touchable>
      {isOpen && <Fields group={group} />}
    </View>
  );
}

const defaults = {
  noteLabel: 'Note',
  mattressAndwardrobeSeperatlySold: 'Mattress and Wardrobe sold seperately',
  mattresSeperatlySold: 'Mattress sold seperately',
  wardrobeSeperatlySold: 'Wardrobe sold seperately',
};

const defaultConfig = { mattressAndWardrobeExtraNoteV2: true };

function Fields({ group }: ProductAttributeProps) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_PRODUCT_FEATURES_DESCRIPTION, defaults);
  const { mattressAndWardrobeExtraNoteV2 } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const notIncluded = getSoldSeparately(mattressAndWardrobeExtraNoteV2 ? group : {});
  return (
    <View style={styles.body}>
      {group.fields
        ?.filter(hasContent)
        .map((field, index) =>
          notIncluded.codes.includes(field.code ?? '') ? null : (
            <AttributeField key={field.code ?? index} field={field} isFirst={index === 0} />
          ),
        )}
      {notIncluded.note && (
        <View style={styles.note}>
          <VelmoraText variant="T13">
            <VelmoraText variant="T13" mediumText>
              {texts.noteLabel}:{' '}
            </VelmoraText>
            {texts[notIncluded.note]}
          </VelmoraText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52 },
  body: { paddingBottom: 16 },
  note: {
    marginTop: 10,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: '#FFD687',
    borderRadius: 4,
  },
});
