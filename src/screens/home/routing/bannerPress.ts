import type { GestureResponderEvent } from 'react-native';

import { chooseWidgetLinkFromMultiple, getPromoSku, openUrl } from '#/core/links';
import { getPressX } from '#/platform/press';

import type { RowProps } from '../contentTypes';
import { type PlacedWidget, reportPromotionClick } from './promotions';
import { toTargetMode, openTarget } from './targets';
import { saveNavigationTrail } from './trail';

interface BannerPress extends PlacedWidget, Pick<RowProps, 'rowData'> {
  event: GestureResponderEvent;
  /** Of the picture: a split banner gives a part of it to each of its links. */
  width: number;
  /** Pictures of grids are no promotions. */
  enablePromotionClicks?: boolean;
}

/** Opens what a banner leads to. */
export const onPressBannerHandler = (press: BannerPress) => open(press, targetOf(press));

/** The same, but a link may say by itself where it leads. */
export function onPressBannerHandlerV2(press: BannerPress) {
  const target = targetOf(press);
  const isOnFirstLink = pressedPart(press) === 1;
  open(press, isOnFirstLink ? target : { ...target, ...toldByLink(target.link) });
}

interface BannerTarget {
  link?: string | null;
  sku: string | null;
  mode?: string;
  isExternal: boolean;
}

function targetOf(press: BannerPress): BannerTarget {
  const { targetType, targetMode } = press.widget;
  const part = pressedPart(press);
  const link = chooseWidgetLinkFromMultiple(press.widget, part !== undefined, part === 1);
  return {
    link,
    sku: getPromoSku({ link }),
    mode: targetMode,
    isExternal: targetType === 'external',
  };
}

/** Which link of a split banner was pressed; a banner that is whole has no parts. */
function pressedPart({ widget, event, width }: BannerPress): 1 | 2 | undefined {
  const first = Number(widget.targetLinkPercentage);
  const second = Number(widget.targetLink2Percentage);
  if (!widget.targetLink || !widget.targetLink2 || !first || !second) return undefined;
  return getPressX(event) < (first / (first + second)) * width ? 1 : 2;
}

/** "/sofas?targetMode=PDP", or the address of a page outside of the app. */
function toldByLink(link?: string | null): Partial<BannerTarget> {
  if (link?.includes('https://')) return { isExternal: true };
  const [path, mode] = link?.split('?targetMode=') ?? [];
  if (mode === undefined) return {};
  return { link: path, mode: mode === 'Home' ? 'PLP' : mode, isExternal: false };
}

function open(press: BannerPress, { link, sku, mode: written, isExternal }: BannerTarget) {
  const { widget, screenName, enablePromotionClicks = true } = press;
  if (enablePromotionClicks) reportPromotionClick(press);
  if (isExternal) return void openUrl(link ?? '');

  const mode = toTargetMode(written);
  saveNavigationTrail({ ...press, mode });
  openTarget(mode, { link, sku, title: widget.title, screenName });
}
