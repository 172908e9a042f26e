import type { TestProject } from 'vitest/node';
import { buildKit } from '../dev/kit/buildKit';
import { servePageFiles } from '../dev/servePageFiles';

declare module 'vitest' {
  export interface ProvidedContext {
    kitOrigin: string;
  }
}

/** Each project loads this module anew; all of them share one workbench. */
const shared: { kitOrigin?: Promise<string> } = globalThis as object;

export default async (project: TestProject) => {
  shared.kitOrigin ??= servePageFiles(buildKit(process.env.KIT_ENTRY));
  project.provide('kitOrigin', await shared.kitOrigin);
};
