import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { ListFooter, LoadFailure, palette, Screen, ScreenTitle, VelmoraHeader } from '#/components';
import { MAIN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_IDEAS } from '#/core/constants/screens';
import type { IdeaPost } from '#/core/records/catalogue';
import { navigate } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { store } from '#/core/store';
import { setIdeas } from '#/core/store/ideas';
import { List } from '#/platform/list';

import { IdeasShimmer } from './IdeasShimmer';
import { COLUMNS, GAP, ThumbNails } from './ThumbNails';
import { useIdeaPages } from './useIdeaPages';
import { useOpenLinkedPost } from './useOpenLinkedPost';

const defaults = { ideasLabel: 'Ideas' };

/** A grid of photo and video posts, which open in the reels. */
export function IdeasScreen() {
  const { ideasLabel } = useTexts(SCREEN_NAME_IDEAS, MAIN, defaults);
  const isTab = useNavigation().getState()?.type === 'tab';
  useOpenLinkedPost();
  return (
    <Screen
      header={
        <VelmoraHeader
          showBackButton={!isTab}
          bg={palette.white}
          extraStyle={styles.header}
          extraWrapperStyle={!isTab && styles.withBackButton}
        >
          <ScreenTitle variant="T20" mediumText center>
            {ideasLabel}
          </ScreenTitle>
        </VelmoraHeader>
      }
    >
      <Ideas />
    </Screen>
  );
}

function Ideas() {
  const { posts, status, fetchMore, retry, refreshing, onRefresh } = useIdeaPages();
  // The next page may still be loading when the reels open.
  useEffect(() => void store.dispatch(setIdeas({ posts })), [posts]);
  if (status === 'loading') return <IdeasShimmer />;
  if (status === 'failed' && posts.length === 0) {
    return <LoadFailure onRetry={retry} style={styles.failure} />;
  }
  return (
    <List
      items={toRows(posts)}
      keyExtractor={([first]) => first?._id ?? ''}
      renderItem={(row, index) => (
        <View style={styles.row}>
          {row.map((post, column) => (
            <ThumbNails
              key={post._id}
              item={post}
              onPress={() => openReels(posts, index * COLUMNS + column)}
            />
          ))}
        </View>
      )}
      onEndReached={fetchMore}
      onRefresh={onRefresh}
      refreshing={refreshing}
      footer={<ListFooter status={status} onRetry={retry} />}
      contentStyle={styles.grid}
    />
  );
}

/** Stores the posts of this grid for the reels, as several grids can be open. */
function openReels(posts: IdeaPost[], currentIndex: number) {
  store.dispatch(setIdeas({ posts, status: 'initial' }));
  navigate('REELS_SCREEN', { currentIndex });
}

const toRows = (posts: IdeaPost[]) =>
  Array.from({ length: Math.ceil(posts.length / COLUMNS) }, (_, row) =>
    posts.slice(row * COLUMNS, (row + 1) * COLUMNS),
  );

const styles = StyleSheet.create({
  header: { paddingVertical: 22, borderBottomWidth: 0.5, borderColor: palette.grey_12 },
  // Keeps the title centred next to the back button.
  withBackButton: { marginEnd: 41 },
  failure: { flex: 1 },
  grid: { paddingHorizontal: 13, paddingVertical: 10 },
  row: { flexDirection: 'row', gap: GAP, paddingBottom: GAP },
});
