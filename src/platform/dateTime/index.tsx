import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Button, Pressable, StyleSheet, View } from 'react-native';

import { AnimatedView } from '#/platform/motion';
import { Overlay } from '#/platform/overlay';

import type { DateTimeInputProps } from './types';

/** Opens the system’s date and time spinner in an overlay. */
export function DateTimeInput(props: DateTimeInputProps) {
  const { label, value, onPick, children, style, buttonLabels } = props;
  const [draft, setDraft] = useState<Date>();
  const close = () => setDraft(undefined);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={() => setDraft(value ?? new Date())}
        style={style}
      >
        {children}
      </Pressable>
      {draft && (
        <Overlay label={label} onBack={close}>
          <AnimatedView from={{ opacity: 0 }} duration={200} style={styles.backdrop}>
            <View style={styles.panel}>
              <DateTimePicker
                mode="datetime"
                display="spinner"
                themeVariant="light"
                value={draft}
                onValueChange={(_event, date) => setDraft(date)}
              />
              <View style={styles.buttons}>
                <Button title={buttonLabels.cancel} onPress={close} />
                <Button
                  title={buttonLabels.done}
                  onPress={() => {
                    close();
                    onPick(draft);
                  }}
                />
              </View>
            </View>
          </AnimatedView>
        </Overlay>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: '#0006' },
  panel: { alignItems: 'center', paddingBottom: 34, backgroundColor: '#fff' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-evenly' },
});
