const REMOVED = '[removed]';
const SECRET_NAME = /token|password|secret|authorization|cookie|jwt|accountsInfo/i;
const JSON_WEB_TOKEN = /\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g;
const BEARER = /\b(Bearer\s+)[^\s"',]+/gi;
const SECRET_PARAMETER = /\b([\w-]*(?:token|password|secret|jwt|code)=)[^&#\s"']+/gi;

/** Where a full path begins, on any system, also as an address; not within a web address. */
const ROOT = String.raw`(?:\bfile:\/\/|(?<![\w.:/\\%~-]))(?:\/?\b[a-z]:)?[\\/]+`;
/** Up to a folder of this name; names of folders may hold spaces. */
const upTo = (folder: string) => String.raw`(?:(?!${ROOT})[^\n"])*?(?=${folder})`;
/** Up to the folder that the program was built into. */
const PROGRAM_FOLDER = new RegExp(ROOT + upTo(String.raw`\bdist[\\/]+(?:pages|shell)[\\/]`), 'gi');
/** On Windows, profiles may lie anywhere. */
const HOME_FOLDER = new RegExp(
  String.raw`${ROOT}(?:${upTo(String.raw`[\\/]+AppData\b`)}|(?:Users|home)[\\/]+[^\\/\n"]+)`,
  'gi',
);

const cleanText = (text: string) =>
  text
    .replace(JSON_WEB_TOKEN, REMOVED)
    .replace(BEARER, `$1${REMOVED}`)
    .replace(SECRET_PARAMETER, `$1${REMOVED}`)
    .replace(PROGRAM_FOLDER, '')
    .replace(HOME_FOLDER, '~');

type Report = { sdkProcessingMetadata?: unknown };

/**
 * A copy of an outgoing report, its breadcrumbs included, without tokens and passwords, and without
 * folders, whose names may be the person's.
 */
export const withoutSecrets = <R extends Report>(report: R): R => {
  // The client's own working data is not sent, and it is no plain data.
  const { sdkProcessingMetadata, ...sent } = report;
  const cleaned = JSON.parse(JSON.stringify(sent), (name, value) => {
    if (SECRET_NAME.test(name)) return REMOVED;
    // Of a stack's line: its folders once more, with dots between them.
    if (name === 'module') return undefined;
    return typeof value === 'string' ? cleanText(value) : value;
  });
  return { ...cleaned, sdkProcessingMetadata };
};
