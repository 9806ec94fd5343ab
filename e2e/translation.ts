/**
 * Imitates the automatic translation of browsers, which replaces each text node with an element. The
 * words stay the same. Logs texts that the app can no longer update.
 */
export function translatePage() {
  const translations = new Map<Node, HTMLElement>();
  const originals = new MutationObserver((changes) => {
    for (const { target } of changes) {
      const translation = translations.get(target);
      if (translation?.isConnected && translation.textContent !== target.textContent)
        console.log(`Outdated text: ${translation.textContent} instead of ${target.textContent}`);
    }
  });

  function translate() {
    if (!document.body) return;
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      if (!text.data.trim() || text.parentElement?.closest('font, script, style, textarea'))
        continue;
      const translation = document.createElement('font');
      translation.textContent = text.data;
      text.replaceWith(translation);
      translations.set(text, translation);
      originals.observe(text, { characterData: true });
    }
  }
  new MutationObserver(translate).observe(document, {
    childList: true,
    characterData: true,
    subtree: true,
  });
}
