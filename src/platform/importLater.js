const load = require('expo/internal/async-require-module');

/**
 * Replaces `import()` in the browser. Code that several screens share is in one large file. The page shows its first
 * screen without that file, and fetches it before the first `import()`.
 */
const place = typeof document === 'undefined' ? null : document.querySelector('meta[name="shared-code"]');
let shared;

const fetchShared = () =>
  (shared ??= new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = place.content;
    script.onload = resolve;
    script.onerror = () => {
      shared = undefined;
      script.remove();
      reject(new Error('The code that screens share did not arrive.'));
    };
    document.head.append(script);
  }));

module.exports = place ? (...module) => fetchShared().then(() => load(...module)) : load;
