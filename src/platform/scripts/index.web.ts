/** Loads and runs deferred scripts after the first contentful paint. */
export async function runDeferredScripts() {
  const scripts = document.querySelectorAll<HTMLScriptElement>('script[type=deferred]');
  if (scripts.length > 0) await firstContent;
  for (const script of scripts) {
    await loadScript(script.src);
    script.remove();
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
