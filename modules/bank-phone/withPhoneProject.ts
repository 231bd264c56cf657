import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withGradleProperties,
  withInfoPlist,
} from 'expo/config-plugins';
import { keepBuildEnvironment } from '../../editions/buildEnvironment';
import { reasons } from './permissions';
import { replaceOnce } from './replaceOnce';
import { withSmallBytecode } from './withSmallBytecode';

interface PhoneProject {
  /** From which side the first start is laid out. */
  readonly isRtl: boolean;
}

const { addMetaDataItemToMainApplication, getMainActivityOrThrow, getMainApplicationOrThrow } =
  AndroidConfig.Manifest;

/** Since Android 16 tablets turn every app that doesn't say so; this one takes its sizes once. */
const KEEPS_UPRIGHT = {
  $: {
    'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
    'android:value': 'true',
  },
};

/** Gradle reads the key when it builds, so that neither place nor passwords are ever written into a file. */
const RELEASE_KEY = `
        release {
            if (System.getenv('ANDROID_KEYSTORE')) {
                storeFile file(System.getenv('ANDROID_KEYSTORE'))
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }`;
const BY_RELEASE_KEY = "signingConfig System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release : null";

/** The template signs releases with a key that everybody has. */
export const signByBank = (gradle: string): string =>
  gradle.includes(BY_RELEASE_KEY)
    ? gradle
    : replaceOnce(
        replaceOnce(gradle, /signingConfigs \{/, `$&${RELEASE_KEY}`),
        /(buildTypes \{[^]*?release \{[^]*?)signingConfig signingConfigs\.debug/,
        `$1${BY_RELEASE_KEY}`,
      );

const withBank = (config: ExpoConfig): ExpoConfig =>
  (['android', 'ios'] as const).reduce(
    (made, platform) =>
      withDangerousMod(made, [
        platform,
        (project) => {
          keepBuildEnvironment(project.modRequest.projectRoot, platform, process.env);
          return project;
        },
      ]),
    config,
  );

/** Those of emulators would only make the package larger for every customer. */
const withPhoneProcessors = (config: ExpoConfig): ExpoConfig =>
  withGradleProperties(config, (project) => {
    const entry = project.modResults.find(
      (one) => one.type === 'property' && one.key === 'reactNativeArchitectures',
    );
    if (entry?.type !== 'property') throw new Error('The Android project no longer names its processors.');
    entry.value = 'armeabi-v7a,arm64-v8a';
    return project;
  });

/** What Expo's own settings don't cover of the two generated projects. */
export function withPhoneProject(config: ExpoConfig, { isRtl }: PhoneProject): ExpoConfig {
  const signed = withAppBuildGradle(withPhoneProcessors(withSmallBytecode(withBank(config))), (project) => {
    project.modResults.contents = signByBank(project.modResults.contents);
    return project;
  });
  const forAndroid = withAndroidManifest(signed, (project) => {
    const application = getMainApplicationOrThrow(project.modResults);
    addMetaDataItemToMainApplication(application, 'bank.phone.IS_RTL', String(isRtl));
    Object.assign(application, { property: [KEEPS_UPRIGHT] });
    // Before Android 11 another app could name this one's tasks as its own, and stand in its place when it is opened.
    getMainActivityOrThrow(project.modResults).$['android:taskAffinity'] = '';
    return project;
  });
  return withInfoPlist(forAndroid, (project) => {
    // Last, since the libraries' own settings have taken some of the reasons away.
    Object.assign(project.modResults, reasons.en, {
      StartsFromTheRight: isRtl,
      // The libraries would add others, and Apple refuses what an app doesn't use.
      UIBackgroundModes: ['remote-notification'],
    });
    return project;
  });
}
