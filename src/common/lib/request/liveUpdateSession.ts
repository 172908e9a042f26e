/**
 * The id under which the live-update channel knows this page. The live-update socket sets it on
 * each start; every request names it, so that the page can tell its own changes from others'.
 */
export const liveUpdateSession: { uuid: string | undefined } = { uuid: undefined };
