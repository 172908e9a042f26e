import { SvgFrame } from './SvgFrame';

export default function Collapse() {
  return (
    <SvgFrame size={24}>
      <g fill="none" fillRule="evenodd">
        <path
          d="m7.75 5.25 4.25 4.25 4.25-4.25M7.75 18.75 12 14.5l4.25 4.25"
          stroke="#868D92"
          strokeWidth="1.5"
        />
      </g>
    </SvgFrame>
  );
}

export function CollapseSmall() {
  return (
    <SvgFrame width="10px" height="14px" viewBox="0 0 10 14" version="1.1">
      <g stroke="none" strokeWidth="1" fill="none" fillRule="evenodd">
        <g className="stroke" transform="translate(1 1)" stroke="#868D92" strokeWidth="1.5">
          <path d="m.75.75 3.25 3.25L7.25.75M.75 11.25 4 8l3.25 3.25" />
        </g>
      </g>
    </SvgFrame>
  );
}
