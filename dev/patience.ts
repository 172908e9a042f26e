/** Milliseconds in which a test's page does what it is told; a busy machine needs more than the usual half minute. */
export const PAGE_PATIENCE = 100_000;
