import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { readEdition } from './editions/readEditions';
import { phoneFonts } from './src/theme/phoneFonts';

const edition = readEdition(process.env.EDITION || 'zarvin', __dirname);
const { build, phone } = edition;
const picture = (name: string): string => `./editions/${edition.pictures}/${name}.png`;

/** What only a real bank can give comes from the environment of its build machine. */
const serverValues = Object.fromEntries(
  ['SERVER_URL', 'SERVER_KEY_PINS', 'SERVER_PUBLIC_KEY', 'SERVER_SWITCH_ACCESS_CODE', 'USE_PLAIN_CLIENT']
    .map((name) => [name, process.env[name]])
    .filter(([, value]) => value !== undefined),
) as Record<string, string>;

const config: ExpoConfig = {
  name: phone.name,
  slug: edition.name,
  scheme: phone.scheme,
  version: build.APP_VERSION_NAME,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: picture('icon'),
  ios: { bundleIdentifier: build.APP_ID, supportsTablet: false },
  android: {
    package: build.APP_ID,
    // For new versions that the bank itself gives out.
    permissions: ['android.permission.REQUEST_INSTALL_PACKAGES'],
    adaptiveIcon: { foregroundImage: picture('icon-foreground'), backgroundColor: phone.colour },
  },
  plugins: [
    ['expo-font', { fonts: phoneFonts }],
    ['expo-splash-screen', { image: picture('splash'), backgroundColor: '#ffffff', imageWidth: 220 }],
  ],
  web: { bundler: 'metro', output: 'single' },
  extra: { buildConfig: { ...build, ...serverValues } },
};

export default config;
