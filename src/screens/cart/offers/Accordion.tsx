import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GeneralSeperator, Icon, palette, Touchable, VelmoraText } from '#/components';

interface AccordionProps {
  title: string;
  startsOpen: boolean;
  children: ReactNode;
}

export function Accordion({ title, startsOpen, children }: AccordionProps) {
  const [isOpen, setOpen] = useState(startsOpen);
  return (
    <View style={styles.block}>
      <GeneralSeperator />
      <Touchable
        label={title}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.title}
      >
        <VelmoraText variant="xsmall" flex>
          {title}
        </VelmoraText>
        <Icon name={isOpen ? 'chevronUp' : 'chevronDown'} size={18} />
      </Touchable>
      {isOpen && <View style={styles.content}>{children}</View>}
      <GeneralSeperator />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { backgroundColor: palette.white },
  title: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: 15 },
  content: { gap: 8, paddingHorizontal: 15, paddingBottom: 15 },
});
