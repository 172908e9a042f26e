import { batch } from '@/common/lib/pageStore/batch';

declare global {
  /** The platform that the page was built for, such as "win32" or "darwin". */
  var appPlatform: string;
}

globalThis.appPlatform = __APPLICATION__.platform;
globalThis.reduxBatch = batch;
