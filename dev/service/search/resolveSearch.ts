/*
 * Answers a search by comparing marks, texts of the form "<type>:<id>". The filter group is first
 * compiled into one test, then the test runs over the marks of the company's records, and the ids
 * that pass are sorted by kind.
 */
import type {
  SearchResolveCondition,
  SearchResolveGroup,
  SearchResolveResult,
} from '@/libs/types/remoteSearch';
import type { Company } from '../company/company';
import { fold, listSearchItems } from './searchItems';
import { markRecords } from './searchMarks';

type Marks = ReadonlySet<string>;

const toMarks = (company: Company, { field, value }: SearchResolveCondition) => {
  // One id or a list of them: field 'client' with [3, 4] asks for "client:3" and "client:4".
  if (field) return [value].flat().map((id) => `${field}:${id}`);
  const text = fold(String(value));
  return listSearchItems(company)
    .filter(({ name }) => fold(name).includes(text))
    .map(({ type, id }) => `${type}:${id}`);
};

const compile = (company: Company, group: SearchResolveGroup): ((marks: Marks) => boolean) => {
  // No filters at all let nothing pass here, but let everything pass in the branch below.
  if (group.logicalOperator === 'or') {
    const tests = group.filters.map((each) => compile(company, each));
    return (marks) => tests.some((isMatch) => isMatch(marks));
  }
  const tests = group.filters.map((condition) => {
    const asked = toMarks(company, condition);
    const isWanted = condition.operator !== 'isNot';
    // One shared mark is enough for a match; `isNot` demands that there is none.
    return (marks: Marks) => asked.some((each) => marks.has(each)) === isWanted;
  });
  return (marks) => tests.every((isMatch) => isMatch(marks));
};

/** The ids of all that passes the filters. */
export const resolveSearch = (company: Company, group: SearchResolveGroup): SearchResolveResult => {
  const isMatch = compile(company, group);
  const result: Record<keyof SearchResolveResult, (number | string)[]> = {
    people: [],
    project: [],
    task: [],
    timeOff: [],
    loggedTime: [],
  };
  for (const { kind, id, marks } of markRecords(company)) {
    if (isMatch(new Set(marks))) result[kind].push(id);
  }
  return result as SearchResolveResult;
};
