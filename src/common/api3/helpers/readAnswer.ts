const withoutPage = <Answer>(answer: Answer | string, resource: string): Answer => {
  if (typeof answer === 'string') throw new Error(`The service answered "${resource}" with a page`);
  return answer;
};

/**
 * The rows of an answer that lists records. Without anything to list the service may answer
 * without a body or with an empty record; a page or any other record in place of the list fails.
 */
export const readList = <Row>(
  answer: Row[] | string | object | null | undefined,
  resource: string,
): Row[] => {
  const rows = withoutPage(answer, resource) ?? [];
  if (Array.isArray(rows)) return rows;
  if (Object.keys(rows).length > 0)
    throw new Error(`The service answered "${resource}" without a list`);
  return [];
};

/** The one record of an answer; a page in its place fails. */
export const readRecord = withoutPage;
