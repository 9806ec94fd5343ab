export interface SharedPage {
  title: string;
  link: string;
}

/** "copied" if sharing isn’t supported, and the link was copied to the clipboard instead. */
export type ShareResult = 'shared' | 'dismissed' | 'copied';
