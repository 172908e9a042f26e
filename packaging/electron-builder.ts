import { fileURLToPath } from 'node:url';
import type { Configuration } from 'electron-builder';
import { packagingSettings, shellSettings } from '../build/settings';

if (!process.env.TAVRO_DEPLOYMENT_ENV) {
  throw new Error(
    'Name the environment of this release in TAVRO_DEPLOYMENT_ENV ("develop", "staging" or "prod") and make it again.',
  );
}

const { publicSite } = shellSettings(process.env);
const { appleId, appleIdPassword, teamId, identity } = packagingSettings(process.env);

// The packager takes the notarisation account from these variables alone.
if (appleId) {
  process.env.APPLE_ID = appleId;
  process.env.APPLE_APP_SPECIFIC_PASSWORD = appleIdPassword;
  process.env.APPLE_TEAM_ID = teamId;
}

const entitlements = fileURLToPath(new URL('entitlements.mac.plist', import.meta.url));

const configuration: Configuration = {
  appId: 'example.tavro.timer',
  productName: 'Tavro',
  directories: { output: 'packaging/dist' },
  files: ['dist/{pages,shell}/**'],
  // The built program carries the packages that it needs, so none are installed or copied.
  beforeBuild: async () => false,
  icon: 'assets/icons/icon.png',
  protocols: { name: 'Tavro', schemes: ['viravaze'] },
  extraMetadata: { author: 'Tavro' },
  publish: null,
  // Nobody but the program itself may run code with its name and its rights.
  electronFuses: {
    runAsNode: false,
    enableNodeOptionsEnvironmentVariable: false,
    enableNodeCliInspectArguments: false,
    onlyLoadAppFromAsar: true,
    enableCookieEncryption: true,
    enableEmbeddedAsarIntegrityValidation: true,
    // The pages are files, and load their scripts as such.
    grantFileProtocolExtraPrivileges: true,
    // The fuses break the signature that the runtime comes with; unsigned, it would not start.
    resetAdHocDarwinSignature: process.platform === 'darwin',
  },
  mac: {
    // One for both processors, as the update feed has one address for all Macs; the update client
    // installs from the zip.
    target: [
      { target: 'dmg', arch: 'universal' },
      { target: 'zip', arch: 'universal' },
    ],
    category: 'public.app-category.productivity',
    identity: identity || undefined,
    entitlements,
    entitlementsInherit: entitlements,
    extendInfo: { LSUIElement: true },
  },
  // Runs on both processors; without it, the packager's own would be taken.
  win: { target: { target: 'squirrel', arch: 'x64' } },
  squirrelWindows: { iconUrl: `${publicSite}/favicon.ico` },
};

export default configuration;
