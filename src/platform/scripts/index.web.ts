/** Runs what the page keeps back until there is something to see. It is on its way already. */
export async function runDeferredScripts() {
  const waiting = document.querySelectorAll<HTMLLinkElement>('link[rel=preload][as=script]');
  if (waiting.length > 0) await firstContent;
  for (const link of waiting) {
    await run(link.href);
    link.remove();
  }
}

const firstContent = new Promise<void>((resolve) => {
  new PerformanceObserver((painted) => {
    if (painted.getEntriesByName('first-contentful-paint').length > 0) resolve();
  }).observe({ type: 'paint', buffered: true });
  // Nothing is drawn in a tab that nobody looks at.
  setTimeout(resolve, 1000);
});

const run = (address: string) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`No script at ${address}`));
    document.body.append(script);
  });
