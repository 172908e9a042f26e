// Two standing and two lying stripes, which cancel each other where they cross.
const TILE =
  '<svg xmlns="http://www.w3.org/2000/svg" width="14" height="14" viewBox="0 0 4 4">' +
  '<path fill="#fff" fill-opacity=".6" fill-rule="evenodd" shape-rendering="crispEdges" ' +
  'd="M0 0h1v4H0zM2 0h1v4H2zM0 1h4v1H0zM0 3h4v1H0z"/></svg>';

/** The mark of tentative hours, as a background over their colour. */
export const getCheckerboardLight = (color: string) =>
  `url("data:image/svg+xml,${encodeURIComponent(TILE)}") 0 0 / 14px ${color}`;
