import type { CellKey, RowId } from '../../../types/cell';

export const TOP_ROW = 'top';

export const getPersonRowId = (personId: number): RowId => `person-${personId}`;
export const getLogTimeRowId = (personId: number): RowId => `logged_time-${personId}`;
export const getProjectRowId = (projectId: number): RowId => `project-${projectId}`;
/** Of a project's row. */
export const getProjectId = (rowId: RowId): string => rowId.slice('project-'.length);

/** Of a person's schedule or log-time row. */
export const getPersonId = (rowId: RowId): number | undefined =>
  isPersonRow(rowId) || isLogTimeRow(rowId)
    ? Number(rowId.slice(rowId.indexOf('-') + 1))
    : undefined;

// These tell the kind of a cell key as well.
export const isTopRow = (rowId: RowId): boolean => rowId === TOP_ROW || rowId.startsWith('top:');
export const isProjectRow = (rowId: RowId): boolean => rowId.startsWith('project-');
export const isPersonRow = (rowId: RowId): boolean => rowId.startsWith('person');
export const isLogTimeRow = (rowId: RowId): boolean => rowId.startsWith('logged_time');

export const toCellKey = (rowId: RowId, colIdx: number): CellKey => `${rowId}:${colIdx}`;

export const getCellKeyRowId = (key: CellKey): RowId => {
  const colon = key.indexOf(':');
  return colon > 0 ? key.slice(0, colon) : key;
};

/** Not a number for a row id. */
export const getCellKeyColIdx = (key: CellKey): number => {
  const colon = key.indexOf(':');
  return colon > 0 ? Number.parseInt(key.slice(colon + 1), 10) : Number.NaN;
};
