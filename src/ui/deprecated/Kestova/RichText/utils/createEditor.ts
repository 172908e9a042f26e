import { createEditor as createBaseEditor } from 'slate';
import { withHistory } from 'slate-history';
import { withReact } from 'slate-react';
import { LinkifyPlugin } from '../plugins/LinkifyPlugin';
import { MaxLengthPlugin } from '../plugins/MaxLengthPlugin';
import { MentionsPlugin } from '../plugins/MentionsPlugin';
import { PlainTextPlugin } from '../plugins/PlainTextPlugin';

export const createEditor = ({ maxLength }: { maxLength: number }) => {
  const notesEditor = LinkifyPlugin(
    MentionsPlugin(MaxLengthPlugin(createBaseEditor(), { maxLength })),
  );
  return withHistory(PlainTextPlugin(withReact(notesEditor), { maxLength }));
};
