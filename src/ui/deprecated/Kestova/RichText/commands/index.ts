export { focusAtEnd } from './focusAtEnd';
export { insertMention } from './insertMention';
export { linkifyDocument } from './linkifyDocument';
export { linkifyOnKeyDown } from './linkifyOnKeyDown';
export { replaceDocument } from './replaceDocument';
export { wrapLink } from './wrapLink';
