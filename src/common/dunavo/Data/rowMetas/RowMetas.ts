import type { RowId } from '../../types/cell';
import type { CompanyMeta, RowMeta, SerializedRowMeta } from '../../types/rowMeta';

export const COMPANY_ROW = '_company';
const LOG_TIME = 'logged_time-';

type AnyMeta = RowMeta | CompanyMeta;

/** Makes the metas of rows for which nobody has asked yet. */
export type MetaSource = {
  getRowIds: () => RowId[];
  make: (rowId: RowId) => RowMeta | undefined;
};

/**
 * The metas by row id; a log-time row shares that of the same person's schedule row. A large company
 * has thousands, of which each is made once somebody asks for it.
 */
export class RowMetas {
  #held: {
    /** Of the rows that were asked for, also in vain. */
    metas: Map<RowId, AnyMeta | undefined>;
    changedRows: RowId[];
    source?: MetaSource;
  };

  constructor(metas: Iterable<readonly [RowId, AnyMeta]> = []) {
    this.#held = { metas: new Map(metas), changedRows: [] };
  }

  get(key: typeof COMPANY_ROW): CompanyMeta | undefined;
  get(key: RowId): RowMeta | undefined;
  get(key: RowId) {
    if (!key) return undefined;
    const { metas, source } = this.#held;
    const rowId = key.startsWith(LOG_TIME) ? `person-${key.slice(LOG_TIME.length)}` : key;
    if (!metas.has(rowId)) metas.set(rowId, source?.make(rowId));
    return metas.get(rowId);
  }

  getKeys(): RowId[] {
    const { metas, source } = this.#held;
    const keys = new Set([...metas.keys(), ...(source?.getRowIds() ?? [])]);
    return [...keys].filter((key) => this.get(key));
  }

  isEmpty(): boolean {
    return this.getKeys().length === 0;
  }

  forEach(callback: (meta: AnyMeta, key: RowId) => void): void {
    for (const key of this.getKeys()) callback(this.get(key) as AnyMeta, key);
  }

  set(key: typeof COMPANY_ROW, meta: CompanyMeta): void;
  set(key: RowId, meta: RowMeta): void;
  set(key: RowId, meta: AnyMeta) {
    this.#held.metas.set(key, meta);
  }

  /** `renew` gives the metas of the rows that were asked for before; tells whether one has changed. */
  setSource(
    source: MetaSource,
    renew: (rowId: RowId, meta: RowMeta | undefined) => RowMeta | undefined,
  ): boolean {
    const { metas, changedRows } = this.#held;
    this.#held.source = source;
    const numChanged = changedRows.length;
    for (const [rowId, meta] of metas) {
      const next = rowId === COMPANY_ROW ? meta : renew(rowId, meta as RowMeta | undefined);
      if (next === meta) continue;
      metas.set(rowId, next);
      changedRows.push(rowId);
    }
    return changedRows.length > numChanged;
  }

  /** The rows whose metas have come, changed or gone since this was last asked. */
  takeChangedRows(): RowId[] {
    return this.#held.changedRows.splice(0);
  }

  delete(key: RowId): void {
    // Else the source would make it anew.
    this.#held.metas.set(key, undefined);
  }

  clone(): RowMetas {
    const { metas, changedRows, source } = this.#held;
    const copy = new RowMetas();
    copy.#held = { metas: new Map(metas), changedRows: [...changedRows], source };
    return copy;
  }

  /** Another container of the same metas, which tells whoever draws them that they have changed. */
  share(): RowMetas {
    const copy = new RowMetas();
    copy.#held = this.#held;
    return copy;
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
