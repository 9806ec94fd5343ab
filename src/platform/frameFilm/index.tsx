import { StyleSheet, View } from 'react-native';

import { Video } from '#/platform/video';

import type { FrameFilmProps } from './types';

/** A silent film that covers all of the app. */
export const FrameFilm = ({ ground, ...film }: FrameFilmProps) => (
  <View style={[styles.screen, { backgroundColor: ground }]}>
    <Video muted {...film} style={styles.film} />
  </View>
);

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill },
  film: { position: 'absolute', top: 2, left: 1, right: 0, bottom: 0 },
});
