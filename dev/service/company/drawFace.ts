/**
 * Builds an avatar as an inline SVG address, so no image file has to be fetched. The shapes are
 * painted in order, ground, shirt, neck, head and hair, and later ones cover earlier ones.
 * Encoding the whole text matters because the `#` of a colour would otherwise start the address's
 * fragment.
 */
type Face = { ground: string; shirt: string; skin: string; hairColor: string; hair: string };

/** Outlines for `hair`. */
export const HAIR = {
  long: 'M6.6 10.6c-.6-5 2.1-7.3 5.5-7.3s6 2.3 5.3 7.3c-1-2.4-2.2-3.4-3.2-3.8-2.2 1.2-5 1.2-6.3 1-.6.7-1 1.7-1.3 2.8z',
  short: 'M6.9 9.2C6.9 5.4 9 3.7 12 3.7s5.1 1.7 5.1 5.5c-1.1-1.7-2.6-2.2-5.1-2.2s-4 .5-5.1 2.2z',
  parted:
    'M6.7 10c-.9-4.6 1.7-7 5.3-7 3.7 0 6.2 2.4 5.3 7-.5-1.3-1-2.2-1.6-2.8-2.6.3-5.4-.2-7.1-1.2-.8 1-1.5 2.3-1.9 4z',
};

/** A small portrait, as a photo's address. */
export const drawFace = ({ ground, shirt, skin, hairColor, hair }: Face) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 24 24">
      <path fill="${ground}" d="M0 0h24v24H0z"/>
      <path fill="${shirt}" d="M2.5 25c.5-5.5 4-8 9.5-8s9 2.5 9.5 8z"/>
      <path fill="${skin}" d="M9.8 13h4.4v4.3a2.2 2.2 0 0 1-4.4 0z"/>
      <circle cx="12" cy="10.3" r="4.7" fill="${skin}"/>
      <path fill="${hairColor}" d="${hair}"/>
    </svg>`,
  )}`;
