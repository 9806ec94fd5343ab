import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { palette, useFrameSize, useCommonStrings } from '#/components';
import { MAIN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_IDEAS } from '#/core/constants/screens';
import { goBack, useParams } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { type ListHandle, Pager } from '#/platform/list';

import { Reel } from './Reel';
import { RoundButton } from './RoundButton';

/** Full-screen posts, either from the grid or from a deep link. */
export function ReelsScreen() {
  const { currentIndex = 0, fromDeepLink = false, post = [] } = useParams<'REELS_SCREEN'>();
  const gridPosts = useAppSelector(({ ideas }) => ideas.posts);
  const posts = fromDeepLink ? post : gridPosts;

  const { height } = useFrameSize();
  const pager = useRef<ListHandle>(null);
  const [currentId, setCurrentId] = useState<string>();
  return (
    <View style={styles.screen}>
      <Pager
        // Remounts the pager if a link opens another post while the reels are open.
        key={`${fromDeepLink} ${currentIndex}`}
        ref={pager}
        items={posts}
        keyExtractor={({ _id }) => _id}
        renderItem={(item, index) => (
          <Reel
            item={item}
            isCurrent={item._id === currentId}
            isLastItem={index === posts.length - 1}
            fromDeepLink={fromDeepLink}
            height={height}
            onFinishPlaying={() => pager.current?.scrollTo(index + 1)}
          />
        )}
        height={height}
        initialScrollIndex={currentIndex}
        onVisibleItemsChange={([index = -1]) => posts[index] && setCurrentId(posts[index]._id)}
      />
      <TopButtons />
    </View>
  );
}

const defaults = { ideasLabel: 'Ideas' };

function TopButtons() {
  const { back } = useCommonStrings();
  const { ideasLabel } = useTexts(SCREEN_NAME_IDEAS, MAIN, defaults);
  const { top } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.buttons, { top: Math.max(top, 25) }]}>
      <RoundButton icon="chevronStart" label={back} onPress={goBack} />
      <RoundButton icon="categories" label={ideasLabel} onPress={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.black_3 },
  buttons: {
    position: 'absolute',
    start: 10,
    end: 10,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
});
