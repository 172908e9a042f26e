import { type KeyboardEvent, type RefObject, useMemo, useState } from 'react';
import { type BaseRange, Editor, Range, Transforms } from 'slate';
import { ReactEditor } from 'slate-react';
import { trackEvent } from '@/common/lib/gtm';
import useRecentMentions from '@/common/lib/use-recent-mentions';
import { KEYS } from '@/common/search/helpers/constants';
import { prevent } from '@/libs/web/events';
import type { VirtualListHandle } from '../../../VirtualList/VirtualListHandle';
import { focusAtEnd } from '../commands/focusAtEnd';
import { insertMention } from '../commands/insertMention';
import type { filter } from '../utils/filter';
import { getMentionUnderCaret } from '../utils/getMentionUnderCaret';

const NAV_KEYS: readonly number[] = [KEYS.down, KEYS.up, KEYS.escape];

type WithAccount = { account_id: number };

const hasAccount = (item: object): item is WithAccount =>
  'account_id' in item && typeof item.account_id === 'number';

/** The query that stands before the caret, the items that it offers, and the choice of one. */
export const useMentions = (
  searchFor: typeof filter,
  enabled: boolean,
  data: readonly object[],
  trigger: string,
  field: string,
  listRef: RefObject<VirtualListHandle | null>,
  editor: Editor,
) => {
  const [target, setTarget] = useState<BaseRange | null>(null);
  const [query, setQuery] = useState('');
  const [index, setIndex] = useState(0);

  const people = useMemo(() => data.filter(hasAccount), [data]);
  const [recentMentions = [], addRecentMention] = useRecentMentions(people, trigger);
  const found = useMemo(() => searchFor(data, field, query), [searchFor, data, field, query]);
  const results = query === '' && recentMentions.length ? recentMentions : found;

  const handleChange = () => {
    const { selection } = editor;
    if (selection && Range.isCollapsed(selection)) {
      const [{ text }] = Editor.leaf(editor, selection);
      const [newQuery, start, range] = getMentionUnderCaret(trigger, text, selection);
      if (start > 0) {
        setTarget(range);
        setQuery(newQuery);
        setIndex(0);
        trackEvent('Hotkey', { shortcut: trigger });
        return;
      }
    }
    setTarget(null);
  };

  const handleKeyDown = (event: KeyboardEvent) => {
    const list = listRef.current;
    if (!target || !results.length || !list) return;
    const { keyCode } = event;
    if (NAV_KEYS.includes(keyCode)) prevent(event);
    if (keyCode === KEYS.down) setIndex(list.next());
    if (keyCode === KEYS.up) setIndex(list.previous());
    if (keyCode === KEYS.escape) setTarget(null);
    if (keyCode === KEYS.tab || keyCode === KEYS.enter) {
      prevent(event);
      list.select();
    }
  };

  const handleSelection = (item: object | undefined) => {
    if (item) {
      if (target) Transforms.select(editor, target);
      const mention = insertMention(editor, item, trigger, field);
      if (hasAccount(mention.data)) addRecentMention?.(mention.data);
    }
    setTarget(null);
    if (!ReactEditor.isFocused(editor)) setTimeout(() => focusAtEnd(editor));
  };

  return { results, handleChange, handleKeyDown, handleSelection, target, index, query, enabled };
};
