import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { IdeaPost } from '#/core/records/catalogue';

interface IdeasState {
  posts: IdeaPost[];
}

const initialState: IdeasState = { posts: [] };

const slice = createSlice({
  name: 'ideas',
  initialState,
  reducers: {
    /** Replaces the list if `status` is "initial", otherwise appends the next page. */
    setIdeas(state, { payload }: PayloadAction<{ posts: IdeaPost[]; status?: 'initial' }>) {
      const currentPosts = payload.status === 'initial' ? [] : state.posts;
      const currentIds = new Set(currentPosts.map((post) => post._id));
      state.posts = [...currentPosts, ...payload.posts.filter((post) => !currentIds.has(post._id))];
    },
  },
});

export const ideas = slice.reducer;
export const { setIdeas } = slice.actions;
