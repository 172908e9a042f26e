/*
 * Lets a list of elements keep its identity between renders: each element is looked up by key
 * among those of the render before and, if its type and props say the same, the earlier object is
 * returned.
 */
import { shallowEqual } from 'fast-equals';
import { isValidElement, type ReactElement, type ReactNode, useRef } from 'react';

type Props = Readonly<Record<string, unknown>>;

/**
 * Other props, handlers among them, count as the same only if they are identical, so a function
 * made anew in each render defeats the reuse.
 */
const isSameProp = (name: string, before: unknown, now: unknown): boolean =>
  before === now ||
  (name === 'children' && isSameNode(before as ReactNode, now as ReactNode)) ||
  (name === 'style' && shallowEqual(before, now));

const isSameNode = (before: ReactNode, now: ReactNode): boolean => {
  if (before === now) return true;
  if (Array.isArray(before) && Array.isArray(now)) {
    return before.length === now.length && before.every((each, at) => isSameNode(each, now[at]));
  }
  if (!isValidElement<Props>(before) || !isValidElement<Props>(now)) return false;
  if (before.type !== now.type || before.key !== now.key) return false;
  const names = Object.keys(now.props);
  return (
    names.length === Object.keys(before.props).length &&
    names.every((name) => isSameProp(name, before.props[name], now.props[name]))
  );
};

/** Those of the render before that say the same as now: React then skips all that is below them. */
export const useKeptElements = (elements: ReactElement[]): ReactElement[] => {
  const last = useRef<ReadonlyMap<string | null, ReactElement>>(new Map());
  const kept = elements.map((element) => {
    const before = last.current.get(element.key);
    return before && isSameNode(before, element) ? before : element;
  });
  // The kept objects are stored, not the new ones, so identity lasts over many renders.
  last.current = new Map(kept.map((element) => [element.key, element]));
  return kept;
};
