import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Button, Pressable, StyleSheet, View } from 'react-native';

import { AnimatedView } from '#/platform/motion';
import { Overlay } from '#/platform/overlay';

import type { DateTimeInputProps } from './types';

/** Asks for a day and a time on the phone's own wheels. */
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
          <AnimatedView from={{ opacity: 0 }} duration={200} style={styles.veil}>
            <View style={styles.box}>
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
  veil: { flex: 1, justifyContent: 'flex-end', backgroundColor: '#0006' },
  box: { alignItems: 'center', paddingBottom: 34, backgroundColor: '#fff' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-evenly' },
});
