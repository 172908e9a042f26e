/**
 * Where a page keeps its calculators in workers of their own, these three connect them. Here
 * everything runs in the page's thread, so whatever is handed over is used directly.
 */
export const wrap = <Worker>(worker: Worker): Worker => worker;

export const proxy = <Callback>(callback: Callback): Callback => callback;

export const expose = (_offered: unknown): void => {};
