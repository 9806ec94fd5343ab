import { ScrollView, StyleSheet } from 'react-native';

import { MainButton, Screen, useLanguage } from '#/components';
import { NoResults } from '#/components/illustration/NoResults';
import { goHome } from '#/core/routes';

const words = {
  en: {
    title: 'This page is no longer available',
    description: 'The offer may have ended. Find more on our home page.',
    goHome: 'BACK TO HOME',
  },
  ar: {
    title: 'هذه الصفحة لم تعد متاحة',
    description: 'ربما انتهى العرض. ستجد المزيد في الصفحة الرئيسية.',
    goHome: 'العودة إلى الرئيسية',
  },
};

/** Stands for a landing page that an old link names, with the way home. */
export function PageNotFound() {
  const texts = words[useLanguage()];
  return (
    <Screen>
      <ScrollView bounces={false}>
        <NoResults title={texts.title} description={texts.description}>
          <MainButton label={texts.goHome} onPress={goHome} style={styles.button} />
        </NoResults>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch' } });
