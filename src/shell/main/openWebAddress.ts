import { shell } from 'electron';
import { logger } from '@/libs/logger/logger';

const isWebAddress = (address: string) =>
  URL.canParse(address) && ['http:', 'https:'].includes(new URL(address).protocol);

/** Opens http and https only: any other scheme could start a program. */
export const openWebAddress = async (address: string) => {
  if (!isWebAddress(address)) return;
  try {
    await shell.openExternal(address);
  } catch (error) {
    logger.error('The system could not open a web address', error);
  }
};
