/** A stopwatch: the hours beside it are logged and not just planned. */
export const LoggedMark = () => (
  <svg
    width={14}
    height={14}
    viewBox="0 0 16 16"
    fill="none"
    stroke="currentColor"
    strokeWidth={1.25}
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
    style={{ marginLeft: -1 }}
  >
    <circle cx="8" cy="9.25" r="4.85" />
    <path d="M8 6.75v2.5l1.6 1M6.4 1.9h3.2" />
  </svg>
);
