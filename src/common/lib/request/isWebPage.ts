/**
 * Whether a text is a web page. One that comes in place of an answer is no word of the service: a
 * gateway sends it, or a network that asks for a sign-in.
 */
export const isWebPage = (text: unknown): text is string =>
  typeof text === 'string' && text.trimStart().startsWith('<');
