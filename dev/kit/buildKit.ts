import type { Plugin } from 'vite';
import { buildPageFiles } from '../pageFiles';
import config from './vite.config';

/** Leaves out all entries but one: quicker, and safe from what is half written elsewhere. */
const onlyEntry = (name: string): Plugin => ({
  name: 'only-entry',
  enforce: 'pre',
  transform: {
    filter: { id: /listedEntries\.ts$/ },
    handler: (code) => code.replaceAll('entries/*.tsx', `entries/${name}.tsx`),
  },
});

export const buildKit = (entry?: string) =>
  buildPageFiles({
    ...config,
    configFile: false,
    logLevel: 'error',
    plugins: [config.plugins, entry ? onlyEntry(entry) : []],
    build: {
      ...config.build,
      // A page takes longer to fetch hundreds of files than to draw what is in them.
      rolldownOptions: { output: { codeSplitting: false, strictExecutionOrder: true } },
    },
  });
