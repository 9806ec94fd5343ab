export const INAPP_BROWSER_DEFAULT_OPTIONS = {
  headers: { 'x-mobile-app': 'new' },
  ios: {
    dismissButton: 'close',
    readerMode: false,
    animated: true,
    presentation: 'modal',
    transition: 'flipHorizontal',
    collapsingBars: false,
  },
  android: {
    showTitle: false,
    toolbarColor: '#6200EE',
    secondaryToolbarColor: 'black',
    navigationBarColor: 'black',
    navigationBarDividerColor: 'white',
    hideAddressOnScroll: true,
    shareItem: false,
    closeOnRedirection: false,
    opening: { browser: 'slideInRight', app: 'slideOutLeft' },
    closing: { app: 'slideInLeft', browser: 'slideOutRight' },
  },
} as const;
