/** A line ends after a hyphen; "sign-on" stays whole. */
export const WholeWords = ({ text }: { text: string }) =>
  text.split(/(sign-on)/).map((part) =>
    part === 'sign-on' ? (
      <span key={part} style={{ whiteSpace: 'nowrap' }}>
        {part}
      </span>
    ) : (
      part
    ),
  );
