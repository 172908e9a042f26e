import { getPublishedDispatch } from '../pageStore/publishedStore';
import { createSend } from './createSend';
import { getJWTAccessToken } from './tokens/getJWTAccessToken';

/** Sends one request of the page, with a valid access token where it needs one; never retries. */
export const send = createSend((force, isRefreshing) =>
  getPublishedDispatch()(getJWTAccessToken(force, isRefreshing)),
);
