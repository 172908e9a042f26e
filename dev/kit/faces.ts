import { drawFace, HAIR } from '../service/company/drawFace';

/** People with photos, for whatever shows avatars. */
export const FACES = [
  {
    name: 'Ann Lee',
    avatar: drawFace({
      ground: '#FFE0BB',
      shirt: '#2E5FE8',
      skin: '#F2C09B',
      hairColor: '#582D1D',
      hair: HAIR.long,
    }),
  },
  {
    name: 'Bob Ray',
    avatar: drawFace({
      ground: '#C7F7E0',
      shirt: '#242C39',
      skin: '#C98F6B',
      hairColor: '#35291F',
      hair: HAIR.short,
    }),
  },
  {
    name: 'Dana Fox',
    avatar: drawFace({
      ground: '#CEE7FE',
      shirt: '#067A6F',
      skin: '#F6CFB2',
      hairColor: '#BD4B00',
      hair: HAIR.parted,
    }),
  },
] as const;
