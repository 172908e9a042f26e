/*
 * Remembers in localStorage whom the user mentioned last and returns them as full items from
 * `data`. The list is read once, on the first render, then lives in React state, and an effect
 * writes it back after a change. Storage holds ids only, so names and other details come from the
 * current `data`.
 */
import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { isRecord } from '@/libs/utils/records';
import { readStoredJson } from '@/libs/web/readStoredJson';
import type { ReduxState } from '../state/reduxState';

export const MAX_RECENT_MENTIONS = 6;

type Candidate = { account_id: number };
type StoredMention = { a: number };

const isStoredMention = (entry: unknown): entry is StoredMention => isRecord(entry) && 'a' in entry;

const readMentions = (key: string): StoredMention[] => {
  const stored = readStoredJson(key);
  return Array.isArray(stored) ? stored.filter(isStoredMention) : [];
};

/** The people mentioned last, newest first, and how to add one; only "@" keeps such a list. */
const useRecentMentions = <Item extends Candidate>(
  data: readonly Item[],
  trigger: string,
): [] | [recentMentions: Item[], addRecentMention: (item: Candidate) => void] => {
  const { cid = '', admin_id = '' } = useSelector(({ currentUser }: ReduxState) => currentUser);
  const key = `${cid}::${admin_id}::${trigger}::mentions`;
  const [mentions, setMentions] = useState(() => (trigger === '@' ? readMentions(key) : []));

  // Holds the list last read or written, so that mounting doesn't write back what was just read.
  const savedMentions = useRef(mentions);
  useEffect(() => {
    if (savedMentions.current === mentions) return;
    savedMentions.current = mentions;
    localStorage.setItem(key, JSON.stringify(mentions));
  }, [mentions, key]);

  // Stands below the hooks, as React needs the same hooks in the same order on each render.
  if (trigger !== '@') return [];

  const candidates = new Map(data.map((item) => [item.account_id, item]));
  const addRecentMention = ({ account_id }: Candidate) =>
    setMentions((previous) => {
      // Drops the person's older entry, so nobody is listed twice, and ids that `data` no longer
      // has.
      const others = previous.filter(({ a }) => a !== account_id && candidates.has(a));
      return [{ a: account_id }, ...others].slice(0, MAX_RECENT_MENTIONS);
    });
  // An id without an item gives an empty array, which flatMap removes.
  return [mentions.flatMap(({ a }) => candidates.get(a) ?? []), addRecentMention];
};

export default useRecentMentions;
