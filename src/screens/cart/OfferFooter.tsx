import { StyleSheet, View } from 'react-native';

import { MainButton, palette, Seperator, TransparantButton } from '#/components';
import { goBack } from '#/core/routes';

interface OfferFooterProps {
  backLabel: string;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  isBusy?: boolean;
  /** Displayed above the buttons. */
  children?: React.ReactNode;
}

/** The footer of an offer’s screen, with a button to go back and one to continue. */
export const OfferFooter = (props: OfferFooterProps) => (
  <View>
    <Seperator />
    {props.children}
    <View style={styles.buttons}>
      <TransparantButton buttonLabel={props.backLabel} onPress={goBack} extraStyle={styles.back} />
      <MainButton
        isSmall
        label={props.label}
        onPress={props.onPress}
        disabled={props.disabled || props.isBusy}
        processing={props.isBusy}
        backgroundColor={props.disabled ? palette.grey_9 : palette.black}
        style={styles.button}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8, padding: 10 },
  button: { flex: 1, height: 48, paddingHorizontal: 4 },
  back: { flex: 1, height: 48, marginBottom: 0 },
});
