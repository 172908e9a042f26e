import { type Editor, Transforms } from 'slate';
import type { NotesMention } from '@/libs/notes/notesDocument';
import { readField } from '../utils/filter';

/** A person is kept by name and ids alone; any other item whole. */
const getMentionData = (item: object, trigger: string) => {
  if (trigger !== '@') return { ...item };
  const data: Record<string, unknown> = { name: readField(item, 'name') };
  for (const id of ['account_id', 'people_id']) {
    const value: unknown = Reflect.get(item, id);
    if (value) data[id] = value;
  }
  return data;
};

/** Puts the item in place of the selection and the caret behind it. */
export const insertMention = (
  editor: Editor,
  item: object,
  trigger: string,
  field: string,
): NotesMention => {
  const mention: NotesMention = {
    type: 'mention',
    trigger,
    data: getMentionData(item, trigger),
    children: [{ text: `${trigger}${readField(item, field)}` }],
  };
  Transforms.insertNodes(editor, mention);
  Transforms.move(editor);
  return mention;
};
