type Input = string | null | undefined;

/** Empty input is given back as it is, so it is falsy but not `false`. */
type Verdict = boolean | '' | null | undefined;

const ATOM = '[^<>()[\\]\\\\.,;:\\s@"]+';
const LOCAL_PART = `(?:${ATOM}(?:\\.${ATOM})*|".+")`;
const DOMAIN = '(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:[a-z\\d-]+\\.)+[a-z]{2,})';
const EMAIL_ADDRESS = new RegExp(`^${LOCAL_PART}@${DOMAIN}$`, 'i');

const LINE_BREAK = /[\n\r\u2028\u2029]/;

const LEADING_LABEL = /^(?!-)(?:xn--)?[a-z\d_-]{0,61}[a-z\d]$/;
const MAIN_LABEL = /^(?:xn--)?[a-z\d-]{1,61}$/;
const TOP_LEVEL = /^[a-z]{2,}$/;

/** A letter and a digit have to stand on one line of at least eight characters. */
function isPassword(str: string): boolean {
  return str
    .split(LINE_BREAK)
    .some((line) => line.length >= 8 && /[a-z]/i.test(line) && /\d/.test(line));
}

function isDomain(str: string): boolean {
  const labels = str.split('.');
  const topLevel = labels.pop() ?? '';
  const main = labels.pop() ?? '';
  return (
    TOP_LEVEL.test(topLevel) &&
    MAIN_LABEL.test(main) &&
    labels.every((label) => LEADING_LABEL.test(label))
  );
}

/** Whether an address stands anywhere in the text. */
export function email(str: Input): Verdict {
  return str && /\S@\S+\.\S/.test(str);
}

/** Whether the whole text is one address. */
export function validateEmailV2(str: Input): Verdict {
  return str && EMAIL_ADDRESS.test(str);
}

export function validatePassword(str: Input): Verdict {
  return str && isPassword(str);
}

export function validateDomain(str: Input): Verdict {
  return str && isDomain(str);
}
