import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Seperator, VelmoraText } from '#/components';
import { SEARCH_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_SEARCH } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import { Chip, chipRow } from './Chip';
import type { SearchTerm } from './search';
import { useSearchTexts } from './texts';
import { useTrending } from './useTrending';

const defaultConfig = { showRecent: true };

interface RecentAndTrendingSearchesProps {
  recent?: string[];
  onSelect: (term: SearchTerm) => void;
}

export function RecentAndTrendingSearches({
  recent = [],
  onSelect,
}: RecentAndTrendingSearchesProps) {
  const { showRecent } = useConfig(SCREEN_NAME_SEARCH, SEARCH_DATA, defaultConfig);
  const { recentlySearch, trendingSearchTitle } = useSearchTexts();
  const trending = useTrending();
  const recentTerms = recent.filter(Boolean);
  return (
    <>
      {showRecent && recentTerms.length > 0 && (
        <Terms title={recentlySearch || 'Your Recent Searches'}>
          {recentTerms.map((text) => (
            <Chip
              key={text}
              label={text}
              onPress={() => onSelect({ text, type: 'recentSearches' })}
            />
          ))}
        </Terms>
      )}
      {trending.length > 0 && (
        <Terms title={trendingSearchTitle}>
          {trending.map((text) => (
            <Chip
              key={text}
              label={text}
              icon="trending"
              onPress={() => onSelect({ text, type: 'trending search' })}
            />
          ))}
        </Terms>
      )}
    </>
  );
}

const Terms = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <VelmoraText variant="T14" mediumText accessibilityRole="header" style={styles.title}>
      {title}
    </VelmoraText>
    <Seperator />
    <View style={chipRow}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ title: { paddingHorizontal: 16, paddingVertical: 12 } });
