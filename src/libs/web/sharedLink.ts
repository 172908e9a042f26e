/** First path segment of a page that was opened from a shared link. */
export const SHARE_PAGE_PATHNAME = 'share';

const getPathSegments = () => globalThis.window?.location?.pathname.split('/').slice(1) ?? [];

export const getIsCurrentPageASharedLink = () => getPathSegments()[0] === SHARE_PAGE_PATHNAME;

/** Empty text when the path ends before the token, undefined when it names none. */
export const getSharedPageLinkToken = () => {
  if (!getIsCurrentPageASharedLink()) return undefined;
  const lastSegment = getPathSegments().at(-1);
  return lastSegment === SHARE_PAGE_PATHNAME ? undefined : lastSegment;
};
