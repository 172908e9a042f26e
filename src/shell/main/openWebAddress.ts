import { shell } from 'electron';
import { logger } from '@/libs/logger/logger';

/** Opens http and https only, since another scheme could start a program. */
export const openWebAddress = async (address: string) => {
  if (!URL.canParse(address)) return;
  const { href, protocol } = new URL(address);
  if (protocol !== 'http:' && protocol !== 'https:') return;
  try {
    await shell.openExternal(href);
  } catch (error) {
    logger.error('The system could not open a web address', error);
  }
};
