import { getNodeText } from '@/libs/notes/notesDocument';
import { toNodesFrom } from '../Kestova/RichText/utils/toNodesFrom';

/** A last line break shows nothing of itself: the empty line below it needs one more. */
const holdLastLineOpen = (text: string) => (text.endsWith('\n') ? `${text}\n` : text);

const drawLines = (text: string) =>
  text.split('\n').flatMap((line, index) => (index ? [document.createElement('br'), line] : line));

const drawLink = (text: string, href: string) => {
  const link = document.createElement('a');
  link.href = href;
  link.target = '_blank';
  link.rel = 'noopener noreferrer';
  link.contentEditable = 'false';
  link.tabIndex = -1;
  link.textContent = text;
  return link;
};

export const drawPlainText = (element: HTMLElement, text: string) => {
  element.textContent = holdLastLineOpen(text);
};

export const drawLinkedText = (element: HTMLElement, text: string) => {
  const nodes = toNodesFrom(holdLastLineOpen(text)).flatMap<Node | string>((fragment) =>
    'href' in fragment ? drawLink(getNodeText(fragment), fragment.href) : drawLines(fragment.text),
  );
  element.replaceChildren(...nodes);
};

/** The text as it stands on the page, whoever wrote it there: this module or the browser. */
// biome-ignore lint/performance/useDomNodeTextContent: its line breaks may be elements
export const readText = (element: HTMLElement) => element.innerText.replace(/\n$/, '');
