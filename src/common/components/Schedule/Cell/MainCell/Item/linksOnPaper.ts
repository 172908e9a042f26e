import { linkArrow, linkArrowTarget, linkPiece } from './linkArrow.css';

/** On paper nothing glides, so all is measured where it will be. */
const endGlides = (grid: HTMLElement) => {
  for (const each of grid.getAnimations({ subtree: true })) {
    if (each instanceof CSSTransition) each.finish();
  }
};

/** Gives each row its own piece of the links, as the ends of sheets move rows apart. */
export const putLinksOnPaper = (grid: HTMLElement): void => {
  const surface = grid.querySelector(`.${linkArrowTarget}`);
  if (!surface) return;
  endGlides(grid);
  const links = [...surface.querySelectorAll<SVGGElement>(`.${linkArrow}`)].map((link) => ({
    link,
    box: link.getBBox(),
  }));

  const { scrollLeft, clientWidth } = grid;
  for (const row of grid.querySelectorAll<HTMLElement>('[data-translate-y]')) {
    // With the border above it, so that lines have no gaps there.
    const [top, height] = [Number(row.dataset.translateY) - 1, row.offsetHeight];
    const crossing = links.filter(({ box }) => box.y < top + height && box.y + box.height > top);
    if (crossing.length === 0) continue;
    const piece = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
    piece.setAttribute('class', linkPiece);
    piece.setAttribute('width', `${clientWidth}`);
    piece.setAttribute('height', `${height}`);
    piece.setAttribute('viewBox', `${scrollLeft} ${top} ${clientWidth} ${height}`);
    piece.append(...crossing.map(({ link }) => link.cloneNode(true)));
    row.append(piece);
  }
};

export const takeLinksFromPaper = (grid: HTMLElement): void => {
  for (const piece of grid.querySelectorAll(`.${linkPiece}`)) piece.remove();
};
