import { createEditor as createBaseEditor } from 'slate';
import { withReact } from 'slate-react';
import { LinkifyPlugin } from '../plugins/LinkifyPlugin';
import { MaxLengthPlugin } from '../plugins/MaxLengthPlugin';
import { MentionsPlugin } from '../plugins/MentionsPlugin';
import { PlainTextPlugin } from '../plugins/PlainTextPlugin';
import { UndoPlugin } from '../plugins/UndoPlugin';

export const createEditor = ({ maxLength }: { maxLength: number }) => {
  const notesEditor = LinkifyPlugin(
    MentionsPlugin(MaxLengthPlugin(createBaseEditor(), { maxLength })),
  );
  return UndoPlugin(PlainTextPlugin(withReact(notesEditor), { maxLength }));
};
