import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { IdeaPost } from '#/core/records/catalogue';

interface IdeasState {
  posts: IdeaPost[];
  /** How many pages the posts came on. */
  pages: number;
}

const initialState: IdeasState = { posts: [], pages: 0 };

const slice = createSlice({
  name: 'ideas',
  initialState,
  reducers: {
    /** The first page comes as "initial" and starts the list anew; the others follow it. */
    setIdeas(state, { payload }: PayloadAction<{ posts: IdeaPost[]; status?: 'initial' }>) {
      const isFirst = payload.status === 'initial';
      const held = isFirst ? [] : state.posts;
      const known = new Set(held.map((post) => post._id));
      state.posts = [...held, ...payload.posts.filter((post) => !known.has(post._id))];
      state.pages = isFirst ? 1 : state.pages + 1;
    },
  },
});

export const ideas = slice.reducer;
export const { setIdeas } = slice.actions;
