import { isRecord } from '@/libs/utils/records';
import { logWarning } from '../../lib/logFailure';
import { isReadable, readFields } from './readFields';

const withoutPage = <Answer>(answer: Answer | string, resource: string): Answer => {
  if (typeof answer === 'string') throw new Error(`The service answered "${resource}" with a page`);
  return answer;
};

/**
 * The rows of an answer that lists records. Without anything to list the service may answer
 * without a body or with an empty record; a page or any other record in place of the list fails.
 * One bad row costs none of the others.
 */
export const readList = <Row>(
  answer: Row[] | string | object | null | undefined,
  resource: string,
): Row[] => {
  const rows = withoutPage(answer, resource) ?? [];
  if (!Array.isArray(rows)) {
    if (Object.keys(rows).length === 0) return [];
    throw new Error(`The service answered "${resource}" without a list`);
  }
  if (rows.every(isReadable)) return rows;
  const records = rows.filter(isRecord) as Row[];
  if (records.length < rows.length) logWarning(`"${resource}" lists something that is no record`);
  return records.map((row) => readFields(row, resource));
};

/** The one record of an answer; a page in its place fails. */
export const readRecord = <Answer>(answer: Answer | string, resource: string): Answer =>
  readFields(withoutPage(answer, resource), resource);
