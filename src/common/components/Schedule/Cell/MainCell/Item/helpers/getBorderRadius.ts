const RADIUS = '3px';

/** Rounds the sides on which an item really starts and ends. */
export const getBorderRadius = (isStart?: boolean, isEnd?: boolean): string => {
  const left = isStart ? RADIUS : '0px';
  const right = isEnd ? RADIUS : '0px';
  return `${left} ${right} ${right} ${left}`;
};
