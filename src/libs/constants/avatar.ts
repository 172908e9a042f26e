import { CONTENT_HOSTNAME } from './hostnames';

/** A person or account that carries this address has no picture of its own. */
export const DEFAULT_AVATAR_URL = `${CONTENT_HOSTNAME}/icons/avatar1-80.png`;
