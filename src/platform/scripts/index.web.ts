/** Runs preloaded scripts after the first contentful paint. */
export async function runDeferredScripts() {
  const preloaded = document.querySelectorAll<HTMLLinkElement>('link[rel=preload][as=script]');
  if (preloaded.length > 0) await firstContent;
  for (const link of preloaded) {
    await loadScript(link.href);
    link.remove();
  }
}

const firstContent = new Promise<void>((resolve) => {
  new PerformanceObserver((entries) => {
    if (entries.getEntriesByName('first-contentful-paint').length > 0) resolve();
  }).observe({ type: 'paint', buffered: true });
  // Background tabs don’t paint.
  setTimeout(resolve, 1000);
});

const loadScript = (url: string) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = url;
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`Could not load the script ${url}`));
    document.body.append(script);
  });
