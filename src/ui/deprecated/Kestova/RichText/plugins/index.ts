export { LinkifyPlugin } from './LinkifyPlugin';
export { MaxLengthPlugin } from './MaxLengthPlugin';
export { MentionsPlugin } from './MentionsPlugin';
