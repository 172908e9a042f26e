import { type RefObject, useLayoutEffect, useMemo } from 'react';
import { createPortal } from 'react-dom';
import { CSSTransition } from 'react-transition-group';
import type { BaseRange, Editor } from 'slate';
import { ReactEditor } from 'slate-react';
import { EscapeLayer } from '@/ui/components/EscapeLayer/EscapeLayer';
import type { VirtualListHandle } from '../../../VirtualList/VirtualListHandle';
import { StyledVirtualList } from './mentionListStyles';
import type { useMentions } from './useMentions';

type MentionListProps = {
  editor: Editor;
  listRef: RefObject<VirtualListHandle | null>;
  mentions: ReturnType<typeof useMentions>;
  field: string;
  withAvatar: boolean;
};

const placeBelow = (editor: Editor, range: BaseRange, element: HTMLElement) => {
  const { left, bottom } = ReactEditor.toDOMRange(editor, range).getBoundingClientRect();
  element.style.setProperty('--left', String(left));
  element.style.setProperty('--top', String(bottom));
};

/** Stands in the page's body, below the trigger that opened it. */
export const MentionList = ({ editor, listRef, mentions, field, withAvatar }: MentionListProps) => {
  const { results, target, index, query, enabled, handleSelection } = mentions;
  const isShown = enabled && target !== null && results.length > 0;
  const element = useMemo(
    () => ({
      get current() {
        return listRef.current?.el ?? null;
      },
    }),
    [listRef],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can move the text
  useLayoutEffect(() => {
    if (isShown && element.current) placeBelow(editor, target, element.current);
  }, [editor, element, isShown, target, results.length, index, query]);

  return createPortal(
    <>
      {isShown && <EscapeLayer />}
      <CSSTransition
        nodeRef={element}
        in={isShown}
        timeout={300}
        classNames="virtual-list"
        unmountOnExit
      >
        <StyledVirtualList
          ref={listRef}
          items={results}
          defaultHighlightedItem={0}
          field={field}
          withAvatar={withAvatar}
          onSelection={(item, _, event) => {
            // The editor keeps its focus.
            event?.preventDefault();
            handleSelection(item);
          }}
        />
      </CSSTransition>
    </>,
    document.body,
  );
};
