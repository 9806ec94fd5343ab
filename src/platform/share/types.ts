export interface SharedPage {
  title: string;
  link: string;
}

/** "copied" where the device has nothing to share with: the link is then on the clipboard. */
export type ShareResult = 'shared' | 'dismissed' | 'copied';
