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
    /** The first page comes as "initial" and starts the list anew; the others follow it. */
    setIdeas(state, { payload }: PayloadAction<{ posts: IdeaPost[]; status?: 'initial' }>) {
      const held = payload.status === 'initial' ? [] : state.posts;
      const known = new Set(held.map((post) => post._id));
      state.posts = [...held, ...payload.posts.filter((post) => !known.has(post._id))];
    },
  },
});

export const ideas = slice.reducer;
export const { setIdeas } = slice.actions;
