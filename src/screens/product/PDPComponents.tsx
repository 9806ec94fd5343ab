import { type ReactElement, type Ref, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { Analytics_Events } from '#/core/analytics';
import { PDP_3D_COMPONENT } from '#/core/constants/componentKeys';
import { EVENT_NAME_CUSTOM_CLICK } from '#/core/constants/events';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { store } from '#/core/store';
import { device } from '#/platform/device';
import { focusOn } from '#/platform/focus';
import { KeyboardAvoidingView } from '#/platform/keyboard';
import { List, type ListHandle } from '#/platform/list';

import { PageHeader } from './header/PageHeader';
import { type ProductPage, useProductPage } from './page';
import { renderPageItem, type PageItem } from './sections';

interface BodyProps {
  /** From top to bottom. */
  items: PageItem[];
  ref: Ref<ListHandle>;
  footer: ReactElement | null;
}

/** The sections that the shop has ordered, under a header that follows the scrolling. */
export function PDPComponents({ items, ref, footer }: BodyProps) {
  const page = useProductPage();
  const hasAllSides =
    items.includes(PDP_3D_COMPONENT) && Boolean(page.otherProductFields.hello_ar_product_code);
  return (
    // The list of an iPhone makes room for the keyboard by itself.
    <KeyboardAvoidingView behavior="padding" enabled={device.os === 'android'} style={styles.body}>
      {/* Lies over the sections, and is read before them. */}
      <PageHeader handle360Button={hasAllSides ? () => showAllSides(page) : undefined} />
      <List
        hasMixedItems
        initialNumToRender={9}
        ref={ref}
        items={items}
        keyExtractor={(item) => (typeof item === 'string' ? item : item._id)}
        renderItem={(item) => <Item item={item} />}
        scrollY={page.scrollA}
        footer={footer}
      />
    </KeyboardAvoidingView>
  );
}

function Item({ item }: { item: PageItem }) {
  const page = useProductPage();
  const box = useRef<View>(null);
  const isGoal = page.focusTarget.useValue() === item;
  useEffect(() => {
    if (!isGoal) return;
    focusOn(box);
    page.focusTarget.set(undefined);
  }, [isGoal, page.focusTarget]);
  return (
    <View ref={box} style={styles.item}>
      {renderPageItem(item, page)}
    </View>
  );
}

function showAllSides({ scrollToSection, product }: ProductPage) {
  scrollToSection(PDP_3D_COMPONENT);
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { cta: '360view', screen_name: SCREEN_NAME_PDP, country, language, sku: product._id },
  });
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  // The pictures move on behind what follows them.
  item: { backgroundColor: palette.white },
});
