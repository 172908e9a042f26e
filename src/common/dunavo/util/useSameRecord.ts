import { shallowEqual } from 'fast-equals';
import { useRef } from 'react';

/**
 * The record of the render before, as long as its fields hold the same values. The version stands
 * for what one of them holds and changes in place.
 */
export const useSameRecord = <Fields extends object>(fields: Fields, version?: unknown): Fields => {
  const last = useRef({ fields, version });
  if (last.current.version !== version || !shallowEqual(last.current.fields, fields)) {
    last.current = { fields, version };
  }
  return last.current.fields;
};
