import { logWarning } from '../logFailure';

type Sources<Row> = {
  getId: (row: Row) => number;
  fetchOne: (id: number) => Promise<Row>;
  fetchArchived: () => Promise<readonly Row[]>;
};

/** A company may have archived thousands, so their list isn't asked for the sake of a few. */
const MOST_SINGLE = 10;

const ask = <Reply>(request: Promise<Reply>) =>
  request.catch((error: unknown) => {
    logWarning(error);
    return undefined;
  });

/** The records with these ids, one request each, as far as the service gives them. Never rejects. */
export const fetchSingly = async <Row>(
  ids: readonly number[],
  fetchOne: Sources<Row>['fetchOne'],
): Promise<Row[]> =>
  (await Promise.all(ids.map((id) => ask(fetchOne(id))))).filter((row) => row !== undefined);

/** The same for ids of which any number may be archived. */
export const fetchByIds = async <Row>(
  ids: readonly number[],
  { getId, fetchOne, fetchArchived }: Sources<Row>,
): Promise<Row[]> => {
  if (ids.length <= MOST_SINGLE) return fetchSingly(ids, fetchOne);
  return ((await ask(fetchArchived())) ?? []).filter((row) => ids.includes(getId(row)));
};
