import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, type IconName, palette, Touchable, VelmoraText } from '#/components';
import { HtmlText } from '#/components/text/HtmlText';

interface WrapperProps {
  icon: IconName;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A bordered row with an icon. */
export const PdpMessageWrapper = ({ icon, style, children }: WrapperProps) => (
  <View style={[styles.box, style]}>
    <View style={styles.icon}>
      <Icon name={icon} size={30} color={palette.steel_blue} />
    </View>
    <View style={styles.content}>{children}</View>
  </View>
);

interface PdpMessageProps extends Omit<WrapperProps, 'children'> {
  header?: string;
  /** The message, either as HTML or as plain text in `description`. */
  htmlContent?: string;
  description?: string;
  extraNote?: string;
  extraLink?: string;
  extraLinkOnPress?: () => void;
}

export function PdpMessage({
  icon,
  style,
  header,
  htmlContent,
  description,
  ...note
}: PdpMessageProps) {
  return (
    <PdpMessageWrapper icon={icon} style={style}>
      {header ? (
        <VelmoraText variant="T15" mediumText color={palette.black_3}>
          {header}
        </VelmoraText>
      ) : null}
      {htmlContent ? (
        <HtmlText html={htmlContent} />
      ) : (
        description && <VelmoraText variant="T13">{description}</VelmoraText>
      )}
      <Note {...note} />
    </PdpMessageWrapper>
  );
}

type NoteProps = Pick<PdpMessageProps, 'extraNote' | 'extraLink' | 'extraLinkOnPress'>;

function Note({ extraNote = '', extraLink, extraLinkOnPress }: NoteProps) {
  if (!extraNote && !extraLink) return null;
  const note = (
    <VelmoraText variant="T12" lineHeight="L16">
      {extraNote}{' '}
      {extraLink && (
        <VelmoraText variant="T12" underline color={palette.btn_blue}>
          {extraLink}
        </VelmoraText>
      )}
    </VelmoraText>
  );
  if (!extraLink) return note;
  return (
    <Touchable activeOpacity={0.8} onPress={extraLinkOnPress}>
      {note}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 10,
    marginVertical: 6,
    paddingVertical: 13,
    borderWidth: 1,
    borderColor: palette.light_blue_border,
    borderRadius: 4,
  },
  icon: { width: 60, alignItems: 'center' },
  content: { flex: 1, gap: 4, paddingEnd: 14 },
});
