import { deepEqual } from 'fast-equals';
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { Editor } from 'slate';
import { type NotesDocument, nodesToText } from '@/libs/notes/notesDocument';
import { toDbFormat } from '@/libs/notes/toDbFormat';
import type { NotesMeta } from '@/libs/types/notesMeta';
import { replaceDocument } from '../commands/replaceDocument';
import { createEditor } from '../utils/createEditor';
import { getInitialValue, type NotesValue } from '../utils/getInitialValue';

/** Whether the editor shows these notes already, as after the user's own typing. */
const isShown = ({ children }: Editor, document: NotesDocument, isPlainText: boolean) =>
  isPlainText
    ? nodesToText(children) === nodesToText(document)
    : deepEqual(toDbFormat(children), toDbFormat(document));

/** An editor that shows its owner's notes, and follows them while the user isn't writing in it. */
export const useNotesEditor = (
  value: NotesValue,
  valueMeta: NotesMeta,
  maxLength: number,
  focused: RefObject<boolean>,
  isUntouched: boolean,
) => {
  const isPlainText = !valueMeta?.length && !Array.isArray(value);
  const [{ editor, initialDocument }] = useState(() => {
    const newEditor = createEditor({ maxLength });
    replaceDocument(newEditor, getInitialValue(value, valueMeta, maxLength));
    return { editor: newEditor, initialDocument: newEditor.children };
  });

  const last = useRef({ value, valueMeta });
  useLayoutEffect(() => {
    const isOtherValue = !deepEqual(last.current.value || '', value || '');
    const isOtherMeta = !deepEqual(last.current.valueMeta, valueMeta);
    last.current = { value, valueMeta };
    // Without a value, new metadata says nothing about what was typed.
    if (!(isOtherValue || (value && isOtherMeta))) return;
    if (focused.current && !isUntouched) return;

    const document = getInitialValue(value, valueMeta, maxLength);
    if (!isShown(editor, document, isPlainText)) replaceDocument(editor, document);
  }, [editor, focused, isPlainText, isUntouched, maxLength, value, valueMeta]);

  return { editor, initialDocument, isPlainText };
};
