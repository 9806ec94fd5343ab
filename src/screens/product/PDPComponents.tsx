import { type ReactElement, type Ref, useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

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
  items: PageItem[];
  ref: Ref<ListHandle>;
  footer: ReactElement | null;
}

/** The page’s sections, below a header that reacts to scrolling. */
export function PDPComponents({ items, ref, footer }: BodyProps) {
  const page = useProductPage();
  const has3dView =
    items.includes(PDP_3D_COMPONENT) && Boolean(page.otherProductFields.hello_ar_product_code);
  return (
    // On iOS, the list adjusts to the keyboard itself.
    <KeyboardAvoidingView behavior="padding" enabled={device.os === 'android'} style={styles.body}>
      {/* Drawn over the sections, but read out first. */}
      <PageHeader handle360Button={has3dView ? () => open3dView(page) : undefined} />
      <List
        hasMixedItems
        initialNumToRender={9}
        ref={ref}
        items={items}
        keyExtractor={(item) => (typeof item === 'string' ? item : item._id)}
        staysMounted={(item) => typeof item === 'string'}
        renderItem={(item) => <Item item={item} />}
        scrollY={page.scrollA}
        footer={footer}
      />
    </KeyboardAvoidingView>
  );
}

function Item({ item }: { item: PageItem }) {
  const page = useProductPage();
  const container = useRef<ViewInstance>(null);
  const isFocusTarget = page.focusTarget.useValue() === item;
  useEffect(() => {
    if (!isFocusTarget) return;
    focusOn(container);
    page.focusTarget.set(undefined);
  }, [isFocusTarget, page.focusTarget]);
  return (
    <View ref={container} style={styles.item}>
      {renderPageItem(item, page)}
    </View>
  );
}

function open3dView({ scrollToSection, product }: ProductPage) {
  scrollToSection(PDP_3D_COMPONENT);
  const { country, language } = store.getState().auth;
  Analytics_Events({
    eventName: EVENT_NAME_CUSTOM_CLICK,
    params: { cta: '360view', screen_name: SCREEN_NAME_PDP, country, language, sku: product._id },
  });
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  // Covers the gallery, which scrolls more slowly.
  item: { backgroundColor: palette.white },
});
