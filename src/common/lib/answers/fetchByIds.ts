import { logWarning } from '../logFailure';

type Sources<Row> = {
  getId: (row: Row) => number;
  fetchOne: (id: number) => Promise<Row>;
  fetchArchived: () => Promise<readonly Row[]>;
};

/** A company may have archived thousands, so their list isn't asked for the sake of a few. */
const MOST_SINGLE = 10;

/** The records with these ids, as far as the service gives them. Never rejects. */
export const fetchByIds = async <Row>(
  ids: readonly number[],
  { getId, fetchOne, fetchArchived }: Sources<Row>,
): Promise<Row[]> => {
  const ask = <Reply>(request: Promise<Reply>) =>
    request.catch((error: unknown) => {
      logWarning(error);
      return undefined;
    });
  if (ids.length > MOST_SINGLE) {
    return ((await ask(fetchArchived())) ?? []).filter((row) => ids.includes(getId(row)));
  }
  return (await Promise.all(ids.map((id) => ask(fetchOne(id))))).filter((row) => row !== undefined);
};
