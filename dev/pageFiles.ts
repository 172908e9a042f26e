import { build, type InlineConfig } from 'vite';

/** By their paths. */
export type PageFiles = Map<string, string | Uint8Array>;

const TYPES: Record<string, string> = {
  html: 'text/html',
  js: 'text/javascript',
  css: 'text/css',
  woff2: 'font/woff2',
  svg: 'image/svg+xml',
};

export const getContentType = (path: string): string =>
  TYPES[path.split('.').at(-1) ?? ''] ?? 'application/octet-stream';

/** The files of a page; they are written nowhere. */
export const buildPageFiles = async (config: InlineConfig): Promise<PageFiles> => {
  const result = await build({ ...config, build: { ...config.build, write: false } });
  const files = [result].flat().flatMap((each) => ('output' in each ? each.output : []));
  return new Map(
    files.map((file) => [file.fileName, file.type === 'chunk' ? file.code : file.source]),
  );
};
