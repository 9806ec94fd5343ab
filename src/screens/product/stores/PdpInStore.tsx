import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, TextLink, useLanguage, VelmoraText } from '#/components';
import { SCREEN_NAME_PDP, SCREEN_NAME_STORE_INVENTORY } from '#/core/constants/screens';
import { useConfig, useTexts } from '#/core/settings';

import { lazyOnIdle } from '../lazyOnIdle';
import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';
import { storeTexts } from './texts';
import { usePreferredStore } from './usePreferredStore';

const StoresSheet = lazyOnIdle(() => import('./StoresSheet').then((file) => file.StoresSheet));

const defaultConfig = { isMobileEnabled: false };

/** The customer’s preferred store if it has the product, and a sheet with all stores that do. */
export function PdpInStore() {
  const { isMobileEnabled } = useConfig(
    SCREEN_NAME_PDP,
    SCREEN_NAME_STORE_INVENTORY,
    defaultConfig,
  );
  return isMobileEnabled ? <Stores /> : null;
}

function Stores() {
  const language = useLanguage();
  const { storeInventoryInfo: texts } = useTexts(
    SCREEN_NAME_PDP,
    SCREEN_NAME_STORE_INVENTORY,
    storeTexts,
  );
  const { storeInventory } = useProductPage().product;
  const stores = (storeInventory ?? []).filter(({ inStock }) => inStock);
  const { preferred, ...actions } = usePreferredStore(stores, texts.yourStoreChanged);
  const [isOpen, setOpen] = useState(false);
  const open = () => setOpen(true);

  return (
    <SectionFrame name={SCREEN_NAME_STORE_INVENTORY} style={styles.section}>
      <View style={styles.box}>
        <Icon name="store" size={28} color={palette.green_3} />
        <View style={styles.text}>
          <View style={styles.line}>
            <VelmoraText variant="T15" mediumText>
              {preferred ? preferred.title?.[language] : texts.thisProduct}
            </VelmoraText>
            {!preferred && <TextLink label={texts.inStore} variant="T15" onPress={open} />}
          </View>
          <View style={styles.line}>
            {preferred && <View style={styles.dot} />}
            <VelmoraText variant="T14">
              {preferred ? texts.storeInStock : texts.checkInA}
            </VelmoraText>
            <TextLink
              label={preferred ? texts.changeStore : texts.selectStore}
              variant="T13"
              color={palette.btn_blue}
              onPress={open}
            />
          </View>
        </View>
      </View>
      <StoresSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        stores={stores}
        preferred={preferred}
        {...actions}
      />
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  section: { backgroundColor: palette.white },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    margin: 10,
    padding: 10,
    borderWidth: 1,
    borderColor: '#c7f5c5',
    borderRadius: 5,
  },
  text: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 5 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.green_4 },
});
