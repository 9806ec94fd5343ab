import { chooseWidgetLinkFromMultiple, getPromoSku, openUrl } from '#/core/links';
import type { PageWidget } from '#/core/records/content';

import type { RowProps } from '../contentTypes';
import { type PromotionWidget, reportPromotionClick } from './promotions';
import { toTargetMode, openTarget } from './targets';
import { saveNavigationTrail } from './trail';

interface BannerPress extends PromotionWidget, Pick<RowProps, 'rowData'> {
  /** The pressed part of a banner that’s split between two links. */
  part?: 1 | 2;
  /** False for images in grids, which aren’t promotions. */
  enablePromotionClicks?: boolean;
}

/** Opens the target of a banner. */
export const onPressBannerHandler = (press: BannerPress) =>
  openBannerTarget(press, getTarget(press));

/** Like `onPressBannerHandler`, but the link itself can specify the target mode. */
export function onPressBannerHandlerV2(press: BannerPress) {
  const target = getTarget(press);
  openBannerTarget(
    press,
    press.part === 1 ? target : { ...target, ...parseLinkTarget(target.link) },
  );
}

interface BannerTarget {
  link?: string | null;
  sku: string | null;
  mode?: string;
  isExternal: boolean;
}

function getTarget({ widget, part }: BannerPress): BannerTarget {
  const { targetType, targetMode } = widget;
  const link = chooseWidgetLinkFromMultiple(widget, part !== undefined, part === 1);
  return {
    link,
    sku: getPromoSku({ link }),
    mode: targetMode,
    isExternal: targetType === 'external',
  };
}

/** The relative widths of a banner’s two links. Undefined unless it’s split. */
export function getLinkWidths(widget: PageWidget): [number, number] | undefined {
  const first = Number(widget.targetLinkPercentage);
  const second = Number(widget.targetLink2Percentage);
  if (!widget.targetLink || !widget.targetLink2 || !first || !second) return undefined;
  return [first, second];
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
