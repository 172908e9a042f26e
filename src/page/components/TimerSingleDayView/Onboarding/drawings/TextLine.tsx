interface TextLineProps {
  x: number;
  y: number;
  width: number;
  height?: number;
  fill?: string;
}

/** Stands for a line of text. */
export const TextLine = ({ height = 5, fill = '#fff', ...place }: TextLineProps) => (
  <rect {...place} height={height} rx={height / 2} fill={fill} />
);
