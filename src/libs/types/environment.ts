/** Deployment of the service that a build talks to; the values match its sub-domains. */
export enum TavroDeploymentEnvironment {
  Develop = 'develop',
  Local = 'local',
  Prod = 'prod',
  Staging = 'staging',
}

export const TAVRO_DEPLOYMENT_ENVIRONMENTS = [
  TavroDeploymentEnvironment.Develop,
  TavroDeploymentEnvironment.Local,
  TavroDeploymentEnvironment.Prod,
  TavroDeploymentEnvironment.Staging,
] as const;

export const TAVRO_PRODUCTION_AND_STAGING_DEPLOYMENT_ENVIRONMENTS: readonly TavroDeploymentEnvironment[] =
  [TavroDeploymentEnvironment.Prod, TavroDeploymentEnvironment.Staging];

export enum TavroBuildMode {
  Development = 'development',
  Production = 'production',
  Test = 'test',
}

export const TAVRO_BUILD_MODES = [
  TavroBuildMode.Development,
  TavroBuildMode.Production,
  TavroBuildMode.Test,
] as const;

/** Which client of the service is running. */
export enum ViravAze {
  Web = 'web',
  DesktopTimer = 'desktop-timer',
  Mobile = 'mobile',
}

/** What the running client runs on. */
export enum ViravAzePlatform {
  Web = 'web',
  Desktop = 'desktop',
  Mobile = 'mobile',
}
