import { i18n, setupI18n } from '@lingui/core';
import { compileMessage } from '@lingui/message-utils/compileMessage';

// A production build of the catalog library compiles nothing unless it is told how.
i18n.setMessagesCompiler(compileMessage);

const english = setupI18n({ locale: 'en', messages: { en: {} } });

// Most texts hold nothing to fill in, and lists ask for their labels again and again.
const MESSAGE_SYNTAX = /[{}'\\]/;

/**
 * The text of a catalog id in the language that is active now, else `text`, its English source. The id
 * is what `generateMessageId` of `@lingui/message-utils` makes of that source.
 */
export function t(id: string, text: string, values?: Record<string, unknown>): string {
  if (i18n.messages[id]) return i18n._(id, values);
  if (!MESSAGE_SYNTAX.test(text)) return text;
  if (!english.messages[text]) english.load('en', { [text]: compileMessage(text) });
  return english._(text, values);
}
