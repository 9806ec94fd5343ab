import { StyleSheet, View } from 'react-native';

import {
  Icon,
  palette,
  Seperator,
  Touchable,
  useLanguage,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { SCREEN_NAME_PDP, SCREEN_NAME_STORE_INVENTORY } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

import { storeTexts } from './texts';
import type { StoreInventoryEntry } from './usePreferredStore';

interface Actions {
  selectStore: (entry: StoreInventoryEntry) => void;
  openDirections: (entry: StoreInventoryEntry) => void;
}

interface StoresSheetProps extends Actions {
  visible: boolean;
  onClose: () => void;
  stores: StoreInventoryEntry[];
  preferred?: StoreInventoryEntry;
}

export function StoresSheet({ visible, onClose, stores, preferred, ...actions }: StoresSheetProps) {
  const { storeInventoryInfo: texts } = useTexts(
    SCREEN_NAME_PDP,
    SCREEN_NAME_STORE_INVENTORY,
    storeTexts,
  );
  return (
    <VelmoraBottomSheet
      visible={visible}
      onCloseHandler={onClose}
      heigtPercentage={0.6}
      closeOnDragDown
      closeOnPressBack
      header={texts.visitUsPreferred}
    >
      <Seperator extraStyle={styles.separator} />
      <VelmoraText variant="T13" bold style={styles.band}>
        {texts.productDisplayed}
      </VelmoraText>
      <View accessibilityRole="radiogroup" accessibilityLabel={texts.productDisplayed}>
        {stores.map((entry) => (
          <View key={entry.storeCode}>
            <Store
              entry={entry}
              isPreferred={entry === preferred}
              directionsLabel={texts.getDirection}
              {...actions}
            />
            <Seperator />
          </View>
        ))}
      </View>
    </VelmoraBottomSheet>
  );
}

interface StoreProps extends Actions {
  entry: StoreInventoryEntry;
  isPreferred: boolean;
  directionsLabel: string;
}

function Store({ entry, isPreferred, directionsLabel, selectStore, openDirections }: StoreProps) {
  const language = useLanguage();
  const name = entry.title?.[language] ?? '';
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole="radio"
        accessibilityState={{ checked: isPreferred }}
        onPress={() => selectStore(entry)}
        style={styles.store}
      >
        <View style={styles.name}>
          {isPreferred && <View style={styles.dot} />}
          <VelmoraText variant="T14" bold style={styles.nameText}>
            {name}
          </VelmoraText>
        </View>
        {entry.timing?.[language]?.map((line) => (
          <VelmoraText key={line} variant="T12" italic color={palette.grey_7}>
            {line}
          </VelmoraText>
        ))}
      </Touchable>
      {entry.placeId && (
        <Touchable
          label={`${directionsLabel}: ${name}`}
          onPress={() => openDirections(entry)}
          style={styles.directions}
        >
          <Icon name="direction" size={22} color={palette.btn_blue} />
          <VelmoraText variant="T11">{directionsLabel}</VelmoraText>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  separator: { marginVertical: 10 },
  band: { padding: 15, backgroundColor: palette.gray_20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  store: { flex: 1, gap: 5, paddingVertical: 12 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  nameText: { flexShrink: 1 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.green_4 },
  directions: {
    minWidth: 56,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
});
