/** The face of somebody without photo and name; `size` is in pixels. */
const DefaultAvatar = ({ size = 60 }: { size?: number }) => (
  <svg width={size} height={size} viewBox="0 0 60 60" focusable="false" aria-hidden>
    <circle cx="30" cy="30" r="30" fill="#ebebeb" />
    <g fill="#b8b9ba">
      <circle cx="30" cy="23" r="10" />
      <path d="M10.2 52.54a20 16.5 0 0 1 39.6 0 30 30 0 0 1-39.6 0z" />
    </g>
  </svg>
);

export default DefaultAvatar;
