import type { RowId } from '../../types/cell';
import type { CompanyMeta, RowMeta, SerializedRowMeta } from '../../types/rowMeta';

export const COMPANY_ROW = '_company';
const LOG_TIME = 'logged_time-';

/** The metas by row id; a log-time row shares that of the same person's schedule row. */
export class RowMetas {
  readonly #metas: Map<RowId, RowMeta | CompanyMeta>;

  constructor(metas: Iterable<readonly [RowId, RowMeta | CompanyMeta]> = []) {
    this.#metas = new Map(metas);
  }

  get(key: typeof COMPANY_ROW): CompanyMeta | undefined;
  get(key: RowId): RowMeta | undefined;
  get(key: RowId) {
    if (!key) return undefined;
    return this.#metas.get(key.startsWith(LOG_TIME) ? `person-${key.slice(LOG_TIME.length)}` : key);
  }

  getKeys(): RowId[] {
    return [...this.#metas.keys()];
  }

  isEmpty(): boolean {
    return this.#metas.size === 0;
  }

  forEach(callback: (meta: RowMeta | CompanyMeta, key: RowId) => void): void {
    this.#metas.forEach(callback);
  }

  set(key: typeof COMPANY_ROW, meta: CompanyMeta): void;
  set(key: RowId, meta: RowMeta): void;
  set(key: RowId, meta: RowMeta | CompanyMeta) {
    this.#metas.set(key, meta);
  }

  delete(key: RowId): void {
    this.#metas.delete(key);
  }

  /** Another container of the same metas. */
  clone(): RowMetas {
    return new RowMetas(this.#metas);
  }

  /** For another execution context, where the operations can be made again from the fields. */
  serialize(): Record<RowId, Partial<SerializedRowMeta>> {
    const records: Record<RowId, Partial<SerializedRowMeta>> = {};
    this.forEach((meta, key) => {
      const {
        getDailyWorkHours,
        getNonWorkDayItems,
        getOvertimeItems,
        getLockedDayItems,
        ...rest
      } = meta as RowMeta;
      records[key] = rest;
    });
    return records;
  }
}
