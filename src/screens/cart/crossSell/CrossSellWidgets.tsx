import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';

import {
  GeneralSeperator,
  palette,
  Tab,
  TabView,
  Touchable,
  useFrameSize,
  useLanguage,
  VelmoraText,
} from '#/components';
import { reportClick } from '#/core/analytics';
import {
  CROSS_SELL_WIDGETS,
  MY_CART_CROSS_SELL_WIDGET,
  MY_CART_PRODUCT_CARD,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART, SCREEN_NAME_PDP } from '#/core/constants/screens';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { HorizontalScrollView } from '#/platform/list';
import { DataList } from '#/screens/catalogue/list/DataList';

import {
  getCategoriesInCart,
  type CrossSellOffers,
  type CrossSellTab,
  getCrossSellTabs,
} from './tabs';

const defaults = { header: '', oftenBoughtTogether: 'Often Bought Together' };
const configDefaults = { enableCrossel: false, countries: {} as ByCountry<CrossSellOffers> };

/** Recommendations for the items in the cart. */
export function CartCrossSell() {
  const { header } = useTexts(SCREEN_NAME_MY_CART, MY_CART_CROSS_SELL_WIDGET, defaults);
  const tabs = useTabs(getCategoriesInCart(useAppSelector((state) => state.cart.cartData)));
  if (tabs.length === 0) return null;
  return (
    <>
      <GeneralSeperator />
      <View style={styles.block}>
        <CrossSellWidgets tabs={tabs} header={header} screenName={SCREEN_NAME_MY_CART} />
      </View>
      <GeneralSeperator />
    </>
  );
}

const cardDefaults = { AddedCartLabel: '' };

/** Recommendations for a product that was just added to the cart. */
export function SheetCrossSell({ categoryLevel2 }: { categoryLevel2?: string | null }) {
  const texts = useTexts(SCREEN_NAME_MY_CART, MY_CART_CROSS_SELL_WIDGET, defaults);
  const { AddedCartLabel } = useTexts(SCREEN_NAME_MY_CART, MY_CART_PRODUCT_CARD, cardDefaults);
  const tabs = useTabs(categoryLevel2 ? [categoryLevel2] : []);
  if (tabs.length === 0) return null;
  return (
    <CrossSellWidgets
      tabs={tabs}
      header={texts.oftenBoughtTogether || defaults.oftenBoughtTogether}
      screenName={SCREEN_NAME_PDP}
      calledIn="add to cart popup"
      addedMessage={AddedCartLabel}
    />
  );
}

/** Recommendations are only available in English. */
function useTabs(categories: string[]): CrossSellTab[] {
  const { enableCrossel, countries } = useConfig(
    SCREEN_NAME_MY_CART,
    MY_CART_CROSS_SELL_WIDGET,
    configDefaults,
  );
  const country = useAppSelector(({ auth }) => auth.country);
  const isEnabled = useLanguage() !== 'ar' && enableCrossel;
  return isEnabled ? getCrossSellTabs(categories, countries[country]) : [];
}

interface CrossSellWidgetsProps {
  tabs: CrossSellTab[];
  header: string;
  /** The screen’s name in analytics. */
  screenName: string;
  calledIn?: string;
  /** Displayed in a toast after a product is added, instead of opening the sheet. */
  addedMessage?: string;
}

/** A tab with products for each category. */
function CrossSellWidgets({ tabs, header, screenName, ...listProps }: CrossSellWidgetsProps) {
  const { width } = useFrameSize();
  const [selectedIndex, setSelectedIndex] = useState(0);
  const selected = Math.min(selectedIndex, tabs.length - 1);
  return (
    <View>
      <VelmoraText variant="medium" color={palette.black_3} accessibilityRole="header">
        {header}
      </VelmoraText>
      <TabTitles
        label={header}
        tabs={tabs}
        selected={selected}
        onSelect={(index) => {
          setSelectedIndex(index);
          reportClick('cross_sell_tab', {
            screen_name: screenName,
            tabTitle: tabs[index]?.title,
            tabIndex: String(index),
          });
        }}
      />
      <TabView selectedTabIndex={selected} layoutWidth={width - 28}>
        {tabs.map(({ title, plpCategoryId }, index) => (
          <Tab key={plpCategoryId} lazy>
            <DataList
              {...listProps}
              plpCategoryId={plpCategoryId}
              usedIn={CROSS_SELL_WIDGETS}
              variant={CROSS_SELL_WIDGETS}
              horizontal
              fromCart
              bounces={false}
              numColumns={10}
              initialPageSize={10}
              style={styles.list}
              onAdded={(product) =>
                reportClick('crosssell_add_to_cart', {
                  screen_name: 'CROSS_SELL',
                  id: product.id,
                  title: product.fields?.name,
                  tabTitle: title,
                  tabIndex: String(index),
                })
              }
            />
          </Tab>
        ))}
      </TabView>
    </View>
  );
}

interface TitlesProps {
  label: string;
  tabs: CrossSellTab[];
  selected: number;
  onSelect: (index: number) => void;
}

function TabTitles({ label, tabs, selected, onSelect }: TitlesProps) {
  const { width } = useFrameSize();
  const scrollView = useRef<ScrollViewInstance>(null);
  const offsets = useRef<number[]>([]);
  const onPress = (index: number) => {
    onSelect(index);
    // Keeps the previous tab in view.
    scrollView.current?.scrollTo({
      x: (offsets.current[index] ?? 0) - 0.3 * width,
      animated: true,
    });
  };
  return (
    <HorizontalScrollView ref={scrollView} bounces={false}>
      <View role="tablist" accessibilityLabel={label} style={styles.titles}>
        {tabs.map(({ title }, index) => (
          <Touchable
            key={title}
            label={title}
            accessibilityRole="tab"
            accessibilityState={{ selected: index === selected }}
            onPress={() => onPress(index)}
            onLayout={({ nativeEvent }) => (offsets.current[index] = nativeEvent.layout.x)}
            style={[styles.title, index === selected && styles.selected]}
          >
            <VelmoraText
              variant="xxsmall"
              color={index === selected ? palette.black : palette.grey_16}
            >
              {title}
            </VelmoraText>
          </Touchable>
        ))}
      </View>
    </HorizontalScrollView>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 10, paddingHorizontal: 14 },
  titles: { flexDirection: 'row' },
  title: {
    minHeight: 44,
    justifyContent: 'center',
    marginHorizontal: 5,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: palette.black },
  list: { paddingStart: 0 },
});
