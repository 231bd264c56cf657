import type { ExpoConfig } from 'expo/config';
const config: ExpoConfig = { name: 'Zarvin', slug: 'mobile-bank', web: { bundler: 'metro', output: 'single' } };
export default config;
