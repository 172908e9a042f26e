import { SvgFrame } from './SvgFrame';

export default function Expand() {
  return (
    <SvgFrame size={24}>
      <g fill="none" fillRule="evenodd">
        <path
          d="M7.75 9 12 4.75 16.25 9M7.75 15 12 19.25 16.25 15"
          stroke="#868D92"
          strokeWidth="1.5"
        />
      </g>
    </SvgFrame>
  );
}

export function ExpandSmall() {
  return (
    <SvgFrame width="10px" height="14px" viewBox="0 0 10 14" version="1.1">
      <g stroke="none" strokeWidth="1" fill="none" fillRule="evenodd">
        <g className="stroke" transform="translate(1 1)" stroke="#868D92" strokeWidth="1.5">
          <path d="M.75 4 4 .75 7.25 4M.75 8 4 11.25 7.25 8" />
        </g>
      </g>
    </SvgFrame>
  );
}
