import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  MainButton,
  palette,
  useAccessibilityAnnouncement,
  VelmoraText,
  VelmoraTextInput,
} from '#/components';
import { normalizeInput } from '#/core/format';

import { DataList } from '../list/DataList';
import { useScanTexts } from './texts';
import type { ScanError } from './useScannedProducts';

interface ScanPanelProps {
  skus: string[];
  error?: ScanError;
  isReading: boolean;
  onCodeScanned: (code: string) => void;
}

/** Instructions, a field for entering a code, and the products scanned so far. */
export function ScanPanel({ skus, error, isReading, onCodeScanned }: ScanPanelProps) {
  const texts = useScanTexts();
  const { bottom } = useSafeAreaInsets();
  useAccessibilityAnnouncement(error && texts[error]);
  return (
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      style={styles.caption}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 12 }]}
    >
      <VelmoraText mediumText center accessibilityRole="header" style={styles.title}>
        {texts.scanText}
      </VelmoraText>
      <CodeField isReading={isReading} onCodeScanned={onCodeScanned} />
      {error && (
        <VelmoraText variant="T13" center color={palette.error}>
          {texts[error]}
        </VelmoraText>
      )}
      <VelmoraText variant="xxsmall" center>
        {texts.scanSubText}
      </VelmoraText>
      <ScannedProducts skus={skus} />
    </ScrollView>
  );
}

function CodeField({
  isReading,
  onCodeScanned,
}: Pick<ScanPanelProps, 'isReading' | 'onCodeScanned'>) {
  const { typeCode, find } = useScanTexts();
  const [code, setCode] = useState('');
  const submit = () => {
    const typedCode = normalizeInput(code);
    if (typedCode) onCodeScanned(typedCode);
  };
  return (
    <View style={styles.entry}>
      <VelmoraTextInput
        value={code}
        onChangeText={setCode}
        onSubmitEditing={submit}
        placeholder={typeCode}
        returnKeyType="search"
        keyboardType="number-pad"
        containerStyle={styles.field}
        inputStyle={styles.input}
      />
      <MainButton isSmall label={find} processing={isReading} onPress={submit} />
    </View>
  );
}

/** Hidden if none of the products are available any more. */
function ScannedProducts({ skus }: { skus: string[] }) {
  const [unavailableSkus, setUnavailableSkus] = useState<string[]>();
  if (skus.length === 0 || skus === unavailableSkus) return null;
  return (
    <View>
      <DataList
        horizontal
        usedIn="scan-from-wishlist"
        selectedFilters={[{ id: { in: skus } }]}
        sortedById={skus}
        numColumns={10}
        showWidgetHandler={() => setUnavailableSkus(skus)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the camera.
  caption: { flexGrow: 0, maxHeight: '66%', backgroundColor: '#F7F8FA' },
  content: { gap: 8, paddingTop: 14 },
  title: { marginHorizontal: 14 },
  entry: { flexDirection: 'row', gap: 8, paddingHorizontal: 14 },
  field: { flex: 1 },
  input: { height: 44 },
});
