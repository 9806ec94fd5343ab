import { View, type ViewStyle } from 'react-native';

import { Icon } from '../icon/Icon';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';

interface VelmoraToastProps {
  message?: string;
  success?: boolean;
}

export const VelmoraToast = ({ message, success }: VelmoraToastProps) => (
  <View style={[box, success === true ? successBox : failureBox]}>
    {success === true ? (
      <Icon name="checkCircle" color={palette.green_3} style={icon} />
    ) : (
      <Icon name="alert" color={palette.red_2} style={icon} />
    )}
    <VelmoraText variant="xxxsmall" flex marginEnd={success === true ? 0 : 10}>
      {message}
    </VelmoraText>
  </View>
);

const icon: ViewStyle = { marginEnd: 9 };
const box: ViewStyle = {
  width: '95%',
  flexDirection: 'row',
  alignItems: 'center',
  paddingVertical: 14,
  paddingStart: 9,
  borderWidth: 1,
  borderRadius: 4,
};
const failureBox: ViewStyle = { borderColor: '#F19E9A', backgroundColor: '#FFF2F2' };
const successBox: ViewStyle = { borderColor: '#94E1D0', backgroundColor: '#E1FFF8' };
