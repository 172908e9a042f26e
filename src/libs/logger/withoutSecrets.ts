const REMOVED = '[removed]';
const SECRET_NAME = /token|password|secret|authorization|cookie|jwt|accountsInfo/i;
const JSON_WEB_TOKEN = /\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g;
const BEARER = /\b(Bearer\s+)[^\s"',]+/gi;
const SECRET_PARAMETER = /\b([\w-]*(?:token|password|secret|jwt|code)=)[^&#\s"']+/gi;

const cleanText = (text: string) =>
  text
    .replace(JSON_WEB_TOKEN, REMOVED)
    .replace(BEARER, `$1${REMOVED}`)
    .replace(SECRET_PARAMETER, `$1${REMOVED}`);

type Report = { sdkProcessingMetadata?: unknown };

/** A copy of an outgoing report, its breadcrumbs included, without tokens and passwords. */
export const withoutSecrets = <R extends Report>(report: R): R => {
  // The client's own working data is not sent, and it is no plain data.
  const { sdkProcessingMetadata, ...sent } = report;
  const cleaned = JSON.parse(JSON.stringify(sent), (name, value) => {
    if (SECRET_NAME.test(name)) return REMOVED;
    return typeof value === 'string' ? cleanText(value) : value;
  });
  return { ...cleaned, sdkProcessingMetadata };
};
