import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, RadioRow, Touchable, VelmoraBottomSheet, VelmoraText } from '#/components';
import { findFirstImage, getProductImageUrl } from '#/core/links';
import type { RelatedProduct } from '#/core/records/catalogue';
import { Image } from '#/platform/image';
import { useCloseSheet } from '#/platform/sheet';

interface VelmoraDropDownProps {
  data: RelatedProduct[];
  value?: RelatedProduct;
  setValue: (variant: RelatedProduct) => void;
}

/** Shows the selected variant, and opens a sheet with all of them. */
export function VelmoraDropDown({ data, value, setValue }: VelmoraDropDownProps) {
  const [isOpen, setOpen] = useState(false);
  const { related_base_id, related_base_label } = data[0] ?? {};
  const label = value?.related_display_value ?? related_base_label ?? '';
  return (
    <>
      <Touchable
        label={`${related_base_label ?? ''}: ${label}, ${value?.name ?? ''}`}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(true)}
        style={styles.box}
      >
        {related_base_id === 'mattress_size' ? (
          <Icon name="size" size={20} />
        ) : (
          <Image
            source={getProductImageUrl(findFirstImage(value?.media_gallery), 50)}
            style={styles.image}
          />
        )}
        <VelmoraText variant="T10" numberOfLines={1} style={styles.label}>
          {label}
        </VelmoraText>
        <Icon name="chevronDown" size={12} />
      </Touchable>
      <VelmoraBottomSheet
        visible={isOpen}
        header={related_base_label ?? ''}
        closeOnPressBack
        closeOnDragDown
        onCloseHandler={() => setOpen(false)}
      >
        <Variants data={data} value={value} setValue={setValue} />
      </VelmoraBottomSheet>
    </>
  );
}

function Variants({ data, value, setValue }: VelmoraDropDownProps) {
  const close = useCloseSheet();
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={data[0]?.related_base_label ?? ''}
      style={styles.variants}
    >
      {data.map((variant) => (
        <RadioRow
          key={variant._id}
          label={variant.related_display_value ?? ''}
          isSelected={variant === value}
          onPress={() => {
            if (variant !== value) setValue(variant);
            close();
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: palette.black,
    borderRadius: 4,
  },
  image: { width: 22, height: 22 },
  label: { flex: 1 },
  variants: { paddingHorizontal: 16, paddingBottom: 16 },
});
