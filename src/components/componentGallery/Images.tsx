import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/platform/gradient';

import { Block, Icon, type IconName, VelmoraImage, VelmoraText } from '..';
import { iconPaths } from '../icon/iconPaths';
import { ShowCardIcon } from '../icon/ShowCardIcon';
import { SocialLogo } from '../icon/SocialLogo';
import { CelebrationAnimation } from '../illustration/CelebrationAnimation';
import { FavoriteAnimation } from '../illustration/FavoriteAnimation';
import { Illustration, illustrationNames } from '../illustration/Illustration';
import { ScanAnimation } from '../illustration/ScanAnimation';
import { SuccessAnimation } from '../illustration/SuccessAnimation';
import { Section } from './Section';

const sample = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100"><path fill="#8DB5AA" d="M0 0h200v100H0z"/><circle cx="100" cy="50" r="45" fill="#D12E27"/></svg>',
)}`;

export const Images = () => (
  <Section title="Images">
    <Block flex={false} row style={{ gap: 12 }}>
      <VelmoraImage uri={sample} label="Contained" />
      <VelmoraImage uri={sample} label="Covering" resizeMode="cover" />
      <Gradient colors={['#D12E27', '#F9970B']} angle={90} style={styles.gradient} />
      <Gradient colors={['#8DB5AA', '#FFFFFF']} style={styles.gradient} />
    </Block>
  </Section>
);

export const Illustrations = () => (
  <Section title="Illustrations">
    <Block flex={false} row space="between" center>
      <SuccessAnimation size={70} />
      <CelebrationAnimation width={140} height={100} />
      <ScanAnimation />
      <FavoriteAnimation />
    </Block>
    <View style={styles.grid}>
      {illustrationNames.map((name) => (
        <View key={name} style={{ width: '50%', alignItems: 'center' }}>
          <Illustration name={name} size={170} />
          <VelmoraText variant="T10">{name}</VelmoraText>
        </View>
      ))}
    </View>
  </Section>
);

export const Icons = () => (
  <Section title="Icons">
    <Block flex={false} row center style={{ gap: 10 }}>
      <SocialLogo provider="google" size={30} />
      <SocialLogo provider="apple" size={30} />
      {['Visa', 'Master Card', 'American Express', ''].map((brand) => (
        <ShowCardIcon key={brand} iconType={brand} width={50} />
      ))}
    </Block>
    <View style={styles.grid}>
      {(Object.keys(iconPaths) as IconName[]).map((name) => (
        <View key={name} style={styles.cell}>
          <Icon name={name} />
          <VelmoraText variant="T10" center>
            {name}
          </VelmoraText>
        </View>
      ))}
    </View>
  </Section>
);

const styles = StyleSheet.create({
  gradient: { width: 80, height: 80, borderRadius: 4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '20%', alignItems: 'center', paddingVertical: 8, gap: 4 },
});
