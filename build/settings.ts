type Environment = Record<string, string | undefined>;

type Setting = {
  /** The environment variable that the build reads. */
  variable: string;
  /** Which programs get the value compiled in; a value goes nowhere else. */
  readBy: readonly ('shell' | 'page')[];
  fallback: string;
};

/** Every setting of a build; the README's table says what each is for. */
export const SETTINGS = {
  buildMode: { variable: 'TAVRO_BUILD_MODE', readBy: ['shell'], fallback: 'production' },
  deploymentEnv: { variable: 'TAVRO_DEPLOYMENT_ENV', readBy: ['shell'], fallback: 'local' },
} as const satisfies Record<string, Setting>;

type SettingName = keyof typeof SETTINGS;
type ReadBy<P extends 'shell' | 'page'> = {
  [K in SettingName]: P extends (typeof SETTINGS)[K]['readBy'][number] ? K : never;
}[SettingName];

const settingsOf = <P extends 'shell' | 'page'>(program: P, env: Environment) =>
  Object.fromEntries(
    Object.entries<Setting>(SETTINGS)
      .filter(([, setting]) => setting.readBy.includes(program))
      .map(([name, setting]) => [name, env[setting.variable] ?? setting.fallback]),
  ) as Record<ReadBy<P>, string>;

export const shellSettings = (env: Environment) => settingsOf('shell', env);
export const pageSettings = (env: Environment) => settingsOf('page', env);

export type ShellSettings = ReturnType<typeof shellSettings>;
export type PageSettings = ReturnType<typeof pageSettings>;
