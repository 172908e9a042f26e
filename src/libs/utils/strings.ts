/** "timeoffTypes" becomes "timeoff-types". */
export function toDash(str: string): string {
  return str.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
}

/** Every run of white space becomes one hyphen. */
export function toDashCase(str: string): string {
  return str.replace(/\s+/g, '-');
}

/** At most `length` long, the three full stops included. */
export function ellipsis(str: string, length: number): string {
  return str.length > length ? `${str.slice(0, Math.max(0, length - 3))}...` : str;
}

export function truncateAt(text: string, position: number): string {
  return text.slice(0, position);
}

/** Of the first two words. */
export function getInitials(name: string | null | undefined): string {
  const words = (name ?? '').trim().split(' ').filter(Boolean);
  const initials = words.slice(0, 2).map((word) => String.fromCodePoint(word.codePointAt(0) ?? 0));
  return initials.join('').toUpperCase();
}

/** Whether the first `length` characters of the text, by default all, end with the search text. */
export function endsWith(text: string, search: string, length?: number): boolean {
  return text.endsWith(search, length);
}

const BLANKS_AROUND = /^[\s\u00ad\u200b-\u200f\u2060]+|[\s\u00ad\u200b-\u200f\u2060]+$/g;

/** Takes blanks of no width, too: nothing is left of a name that can't be seen. */
export function trimName(name: string): string {
  return name.replace(BLANKS_AROUND, '');
}

const RIGHT_TO_LEFT = /[\p{Script=Arabic}\p{Script=Hebrew}]/u;

/** For a name within a sentence: neither takes on the direction of the other. */
export function isolateName(name: string): string {
  return RIGHT_TO_LEFT.test(name) ? `\u2068${name}\u2069` : name;
}
