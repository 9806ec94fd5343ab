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

import { DataList } from '../list/DataList';
import { useScanTexts } from './texts';
import type { ScanError } from './useScannedProducts';

interface ScanPanelProps {
  skus: string[];
  error?: ScanError;
  isReading: boolean;
  onCodeScanned: (code: string) => void;
}

/** What to do with the scanner, a way without it, and what it found. */
export function ScanPanel({ skus, error: problem, isReading, onCodeScanned }: ScanPanelProps) {
  const texts = useScanTexts();
  const { bottom } = useSafeAreaInsets();
  useAccessibilityAnnouncement(problem && texts[problem]);
  return (
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      style={styles.caption}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 12 }]}
    >
      <VelmoraText mediumText center accessibilityRole="header">
        {texts.scanText}
      </VelmoraText>
      <CodeField isReading={isReading} onCodeScanned={onCodeScanned} />
      {problem && (
        <VelmoraText variant="T13" center color={palette.error}>
          {texts[problem]}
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
  const [typed, setTyped] = useState('');
  const send = () => {
    if (typed.trim()) onCodeScanned(typed.trim());
  };
  return (
    <View style={styles.entry}>
      <VelmoraTextInput
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={send}
        placeholder={typeCode}
        returnKeyType="search"
        keyboardType="number-pad"
        containerStyle={styles.field}
        inputStyle={styles.input}
      />
      <MainButton isSmall label={find} processing={isReading} onPress={send} />
    </View>
  );
}

/** Left out if the shop no longer has any of them. */
function ScannedProducts({ skus }: { skus: string[] }) {
  const [gone, setGone] = useState<string[]>();
  if (skus.length === 0 || skus === gone) return null;
  return (
    <View>
      <DataList
        horizontal
        usedIn="scan-from-wishlist"
        selectedFilters={[{ id: { in: skus } }]}
        sortedById={skus}
        numColumns={10}
        initialPageSize={6}
        showWidgetHandler={() => setGone(skus)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the camera.
  caption: { flexGrow: 0, maxHeight: '66%', backgroundColor: '#F7F8FA' },
  content: { gap: 8, paddingTop: 14 },
  entry: { flexDirection: 'row', gap: 8, paddingHorizontal: 14 },
  field: { flex: 1 },
  input: { height: 44 },
});
