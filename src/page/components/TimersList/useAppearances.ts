import { useRef } from 'react';

type Appearances = { listed: Record<string, string>; count: number };

/**
 * A key for each listed id. An id that comes back gets another one, since a transition would else go
 * on with the row that is leaving.
 */
export const useAppearances = (ids: string[]): Record<string, string> => {
  const appearances = useRef<Appearances>({ listed: {}, count: 0 }).current;
  appearances.listed = Object.fromEntries(
    ids.map((id) => {
      appearances.count += 1;
      return [id, appearances.listed[id] ?? `${id} ${appearances.count}`];
    }),
  );
  return appearances.listed;
};
