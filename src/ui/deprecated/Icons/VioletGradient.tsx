/** Paints a drawing of 64 units that is filled with `url(#paint0_linear)`. */
export const VioletGradient = () => (
  <defs>
    <linearGradient
      id="paint0_linear"
      x1="13"
      y1="11"
      x2="53"
      y2="53"
      gradientUnits="userSpaceOnUse"
    >
      <stop stopColor="#7C71EC" />
      <stop offset="1" stopColor="#C17DCE" />
    </linearGradient>
  </defs>
);
