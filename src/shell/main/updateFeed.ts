import { app } from 'electron';
import { config } from '@/libs/config/config';
import { TavroDeploymentEnvironment } from '@/libs/types/environment';

export const getEnv = () => {
  switch (config.environment) {
    case TavroDeploymentEnvironment.Develop:
      return 'development';
    case TavroDeploymentEnvironment.Prod:
      return 'production';
    default:
      return config.environment;
  }
};

// A build runs only on the platform that it was made for.
export const getPlatform = () => process.platform;

export const getModel = () => ({
  env: getEnv(),
  platform: getPlatform(),
  version: app.getVersion(),
});

export const getUpdaterUrl = ({ env, platform, version }: ReturnType<typeof getModel>) =>
  `${__SHELL_SETTINGS__.updateHost}/v2/${env}/update/${platform}/${version}`;
