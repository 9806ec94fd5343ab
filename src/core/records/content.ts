import type { ViewStyle } from 'react-native';

import type { ProductListItem } from './listing';

type UnsupportedStyle = 'boxShadow' | 'filter' | 'transform' | 'transformOrigin';
/** Styles from the content service. */
type StyleRecord = Omit<ViewStyle, UnsupportedStyle | `experimental_${string}`>;

export interface ContentPage {
  pageName?: string | null;
  selectRows?: PageRow[] | null;
  selectTabs?: PageTab[] | null;
}

/** A row of a page. `type` determines the component that renders it. */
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

/** The link of a banner. Split banners have two, with percentages of the banner’s width. */
export interface WidgetTarget {
  targetType?: string;
  targetMode?: string;
  targetLink?: string;
  /** Overrides `targetLink`. */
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

  /** Columns in a 12-column grid. */
  columnSizeMobile?: number;
  columnSizeTab?: number;
  innerRows?: { fields?: InnerRow }[];

  widgetStyle?: StyleRecord;
  widgetStyleJson?: StyleRecord & { app?: { timer?: TimerStyle } };
}

/** A row within a widget, whose own widgets are nested in `fields`. */
export type InnerRow = Omit<PageRow, 'widgets'> & { widgets?: { fields?: PageWidget }[] };

export interface PageTab extends Pick<WidgetTarget, 'targetLink' | 'targetLinkNew'> {
  title?: string;
  /** Unique identifier. */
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

/** An image in the content service. Its URL has no scheme. */
export interface MediaAsset {
  sys?: { id?: string };
  fields?: {
    file?: { url?: string; details?: { image?: { width?: number; height?: number } } };
  };
}

interface TimerStyle {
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
