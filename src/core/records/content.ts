import type { ViewStyle } from 'react-native';

import type { ProductListItem } from './listing';

type NotInStyles = 'boxShadow' | 'filter' | 'transform' | 'transformOrigin';
/** A style as an editor writes it. */
type StyleRecord = Omit<ViewStyle, NotInStyles | `experimental_${string}`>;

export interface ContentPage {
  pageName?: string | null;
  /** What the header of a landing page says. */
  pageTitle?: string | null;
  selectRows?: PageRow[] | null;
  selectTabs?: PageTab[] | null;
}

/** A row as it was written in the content service; its `type` names the widget that draws it. */
export interface PageRow {
  type?: string;
  rowName?: string;
  title?: string;
  isDisplayInMobile?: boolean;
  widgets?: PageWidget[];
  viewAll?: { fields?: ViewAllButton };
  countDownTimerEndDate?: string;
  countriesEnabled?: string[];
  csProducts?: { product?: ProductListItem }[];
  ctgryExpanded?: boolean;

  gridSizeMobile?: number;
  gridSizeTab?: number;
  rowSpan?: number;
  gapBetweenItemsForMobile?: number;

  isRTL?: boolean;
  isLooping?: boolean;
  isAutoPlay?: boolean;
  /** Milliseconds. */
  autoPlayInterval?: number;
  hidePaginationDots?: boolean;
  showPaginationOnBannerOnly?: boolean;
  bannerLink?: string;

  backgroundImageMobile?: MediaAsset;
  widgetContainerGradientStyleMobile?: { background?: Gradient };
  rowStyleJson?: {
    app?: {
      container?: StyleRecord;
      imageBackground?: StyleRecord;
      innerContainer?: StyleRecord;
      backgroundColor?: string;
      timer?: TimerStyle;
    };
  };
  widgetContainerStyleApp?: StyleRecord;
  widgetTitleStyleApp?: StyleRecord;
  widgetContainerItemStyle?: StyleRecord;
  widgetContainerImageStyle?: StyleRecord;
}

/** Where a tap leads. Two links with their percentages share the picture's width. */
export interface WidgetTarget {
  targetType?: string;
  targetMode?: string;
  targetLink?: string;
  /** Takes the place of `targetLink` when set. */
  targetLinkNew?: string;
  targetLink2?: string;
  targetLinkPercentage?: number | string;
  targetLink2Percentage?: number | string;
}

export interface PageWidget extends WidgetTarget {
  widgetName?: string;
  creativeNameForTracking?: string;
  title?: string;
  isDisplayInMobile?: boolean;

  media?: MediaAsset;
  mobile_media?: MediaAsset;
  videoUrl?: string;
  mobileVideoUrl?: string;
  isRepeat?: boolean;
  enableMuteButtonForVideo?: boolean;

  buttons?: { fields?: WidgetButton }[];
  badgeText?: string;
  badgeBg?: string;
  badgeColor?: string;
  countDownTimerEndDate?: string;
  countDownTimerPosition?: 'Middle' | 'Top Left' | 'Top Right' | 'Bottom Left' | 'Bottom Right';

  /** Twelfths of the row's width. */
  columnSizeMobile?: number;
  columnSizeTab?: number;
  innerRows?: { fields?: InnerRow }[];

  widgetStyle?: StyleRecord;
  widgetStyleJson?: StyleRecord & { app?: { timer?: TimerStyle } };
}

/** A row inside a widget keeps each of its widgets under `fields`. */
export type InnerRow = Omit<PageRow, 'widgets'> & { widgets?: { fields?: PageWidget }[] };

export interface PageTab extends Pick<WidgetTarget, 'targetLink' | 'targetLinkNew'> {
  title?: string;
  /** Tells the tabs apart. */
  tabTitle?: string;
  badgeText?: string;
  badgeBg?: string;
  badgeColor?: string;
  extraData?: { independentLink?: boolean };
  selectRows?: PageRow[];
}

export interface ViewAllButton {
  buttonUrl?: string;
  buttonText?: string;
  buttonTargetType?: string;
  buttonTargetMode?: string;
  title?: string;
  creativeNameForTracking?: string;
  widgetName?: string;
}

export interface WidgetButton {
  buttonText?: string;
  buttonUrl?: string;
  buttonTargetMode?: string;
  widgetButtonStyleJson?: { app?: { container?: StyleRecord; label?: StyleRecord } };
}

/** A picture in the content service; its address comes without a scheme. */
export interface MediaAsset {
  sys?: { id?: string };
  fields?: {
    file?: { url?: string; details?: { image?: { width?: number; height?: number } } };
  };
}

export interface TimerStyle {
  color?: string;
  backgroundColor?: string;
}

export interface Gradient {
  colors?: string[];
  locations?: number[];
  start?: { x: number; y: number };
  end?: { x: number; y: number };
  useAngle?: boolean;
  angle?: number;
  angleCenter?: { x: number; y: number };
}
