import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { PDP_PRODUCT_FEATURES_DESCRIPTION } from '#/core/constants/componentKeys';

import { useProductPage } from '../../page';
import { SectionFrame } from '../../SectionFrame';
import { hasContent } from './soldSeparately';
import { ProductAttribute } from './ProductAttribute';

/** The product’s specifications in collapsible groups. */
export function ProductAttributes() {
  const { fieldset } = useProductPage().product;
  const groups = (fieldset?.pdpGroups ?? []).filter(
    ({ name, fields }) => name && fields?.some(hasContent),
  );
  if (groups.length === 0) return null;
  return (
    <SectionFrame name={PDP_PRODUCT_FEATURES_DESCRIPTION} style={styles.section}>
      {groups.map((group, index) => (
        <Fragment key={group.name}>
          {index > 0 && <View style={styles.divider} />}
          <ProductAttribute group={group} />
        </Fragment>
      ))}
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 10, paddingVertical: 10, backgroundColor: palette.white },
  divider: { height: 1, backgroundColor: palette.grey_12 },
});
