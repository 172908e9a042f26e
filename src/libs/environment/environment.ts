/*
 * Narrows free text to the known build modes and deployment environments. The checks compare whole
 * values, case included, and the sanitizers build on them to return a usable value for whatever
 * text comes in.
 */
import {
  TAVRO_BUILD_MODES,
  TAVRO_DEPLOYMENT_ENVIRONMENTS,
  TavroBuildMode,
  TavroDeploymentEnvironment,
} from '@/libs/types/environment';

export const checkIsSupportedBuildMode = (value: string): value is TavroBuildMode =>
  TAVRO_BUILD_MODES.some((mode) => mode === value);

/**
 * An unknown or empty mode counts as production.
 */
export const sanitizeBuildMode = (value: string): TavroBuildMode =>
  checkIsSupportedBuildMode(value) ? value : TavroBuildMode.Production;

export const checkIsSupportedDeploymentEnv = (value: string): value is TavroDeploymentEnvironment =>
  TAVRO_DEPLOYMENT_ENVIRONMENTS.some((environment) => environment === value);

/**
 * An unknown environment falls back to `Prod`, so a misspelt name behaves like the live one.
 */
export const sanitizeDeploymentEnv = (value: string): TavroDeploymentEnvironment =>
  checkIsSupportedDeploymentEnv(value) ? value : TavroDeploymentEnvironment.Prod;
