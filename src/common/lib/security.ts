const ENTITIES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#x27;',
  '/': '&#x2F;',
  '`': '&grave;',
};

/** Escapes the text for use as markup. */
export const sanitize = <Text extends string | null | undefined>(text: Text): Text | string =>
  text ? text.replace(/[&<>"'/`]/g, (character) => ENTITIES[character] ?? '') : text;
