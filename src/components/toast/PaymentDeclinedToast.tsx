import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { IconButton } from '../touch/IconButton';

interface PaymentDeclinedToastProps {
  header?: string;
  description?: string;
  mainIcon?: ReactNode;
  onClose?: () => void;
}

export function PaymentDeclinedToast(props: PaymentDeclinedToastProps) {
  const { top } = useSafeAreaInsets();
  const { close } = useCommonStrings();
  return (
    <View style={[styles.box, { marginTop: top + 50 }]}>
      <View style={styles.icon}>{props.mainIcon}</View>
      <View style={styles.texts}>
        <VelmoraText variant="xsmall" mediumText color="#D12E27" marginBottom={6}>
          {props.header}
        </VelmoraText>
        <VelmoraText variant="T12" color="#D12E27">
          {props.description}
        </VelmoraText>
      </View>
      <View style={styles.close}>
        <IconButton icon="close" label={close} size={18} color="#D12E27" onPress={props.onClose} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    marginHorizontal: 15,
    paddingVertical: 11,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#F19E9A',
    backgroundColor: '#FFF2F2',
  },
  icon: { justifyContent: 'center', marginStart: 15, marginEnd: 16 },
  texts: { flex: 1 },
  close: { marginEnd: 8 },
});
