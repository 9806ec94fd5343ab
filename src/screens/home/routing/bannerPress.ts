import type { GestureResponderEvent } from 'react-native';

import { chooseWidgetLinkFromMultiple, getPromoSku, openUrl } from '#/core/links';
import { getPressX } from '#/platform/press';

import type { RowProps } from '../contentTypes';
import { type PromotionWidget, reportPromotionClick } from './promotions';
import { toTargetMode, openTarget } from './targets';
import { saveNavigationTrail } from './trail';

interface BannerPress extends PromotionWidget, Pick<RowProps, 'rowData'> {
  event: GestureResponderEvent;
  /** Width of the image, to find out which part of a split banner was pressed. */
  width: number;
  /** False for images in grids, which aren’t promotions. */
  enablePromotionClicks?: boolean;
}

/** Opens the target of a banner. */
export const onPressBannerHandler = (press: BannerPress) =>
  openBannerTarget(press, getTarget(press));

/** Like `onPressBannerHandler`, but the link itself can specify the target mode. */
export function onPressBannerHandlerV2(press: BannerPress) {
  const target = getTarget(press);
  const isOnFirstLink = getPressedPart(press) === 1;
  openBannerTarget(press, isOnFirstLink ? target : { ...target, ...parseLinkTarget(target.link) });
}

interface BannerTarget {
  link?: string | null;
  sku: string | null;
  mode?: string;
  isExternal: boolean;
}

function getTarget(press: BannerPress): BannerTarget {
  const { targetType, targetMode } = press.widget;
  const part = getPressedPart(press);
  const link = chooseWidgetLinkFromMultiple(press.widget, part !== undefined, part === 1);
  return {
    link,
    sku: getPromoSku({ link }),
    mode: targetMode,
    isExternal: targetType === 'external',
  };
}

/** Undefined unless the banner is split between two links. */
function getPressedPart({ widget, event, width }: BannerPress): 1 | 2 | undefined {
  const first = Number(widget.targetLinkPercentage);
  const second = Number(widget.targetLink2Percentage);
  if (!widget.targetLink || !widget.targetLink2 || !first || !second) return undefined;
  return getPressX(event) < (first / (first + second)) * width ? 1 : 2;
}

/** Parses "/sofas?targetMode=PDP" or the URL of a web page. */
function parseLinkTarget(link?: string | null): Partial<BannerTarget> {
  if (link?.includes('https://')) return { isExternal: true };
  const [path, mode] = link?.split('?targetMode=') ?? [];
  if (mode === undefined) return {};
  return { link: path, mode: mode === 'Home' ? 'PLP' : mode, isExternal: false };
}

function openBannerTarget(
  press: BannerPress,
  { link, sku, mode: targetMode, isExternal }: BannerTarget,
) {
  const { widget, screenName, enablePromotionClicks = true } = press;
  if (enablePromotionClicks) reportPromotionClick(press);
  if (isExternal) return void openUrl(link ?? '');

  const mode = toTargetMode(targetMode);
  saveNavigationTrail({ ...press, mode });
  openTarget(mode, { link, sku, title: widget.title, screenName });
}
