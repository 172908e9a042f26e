type TaggedTextProps = {
  /** Of the message catalog; a translation says itself which part it stresses. */
  text: string;
  /** Of the part between `<0>` and `</0>`. */
  className: string;
};

export const TaggedText = ({ text, className }: TaggedTextProps) => {
  const [before, tagged, after] = text.split(/<0>(.*?)<\/0>/);
  return (
    <>
      {before}
      {tagged !== undefined && <span className={className}>{tagged}</span>}
      {after}
    </>
  );
};
