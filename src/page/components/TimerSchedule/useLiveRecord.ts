import { useState } from 'react';

/** Always the same object; its fields hold what those of the latest record hold. */
export const useLiveRecord = <Fields extends object>(record: Fields): Fields => {
  const [{ latest, live }] = useState(() => {
    const latest = { record };
    const live = {} as Fields;
    for (const key of Object.keys(record) as (keyof Fields)[]) {
      Object.defineProperty(live, key, { enumerable: true, get: () => latest.record[key] });
    }
    return { latest, live };
  });
  // While rendering, as whatever is made of the record below reads it already.
  latest.record = record;
  return live;
};
