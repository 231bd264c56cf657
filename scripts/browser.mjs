import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

// Chromium's headless shell comes first, since it plays the same journeys with two thirds of the work.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

function onPath() {
  for (const name of NAMES) {
    for (const folder of (process.env.PATH ?? '').split(delimiter)) {
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {
        // This folder doesn't have the browser; try the next one.
      }
    }
  }
  return undefined;
}

/** Path of the Chromium that plays the journeys. If there is none, Debian's is installed where that is possible. */
export function findBrowser() {
  const found = process.env.CHROME_PATH || onPath();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log('Installing Chromium…');
    const options = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    };
    spawnSync('apt-get', ['update', '-qq'], options);
    for (const name of NAMES.slice(0, 2)) {
      spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', name], options);
      const installed = onPath();
      if (installed) return installed;
    }
  }
  throw new Error('The journeys need Chromium: install it, or set CHROME_PATH to its full path.');
}
