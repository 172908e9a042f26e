import { TAG_TYPE, type TagType } from '@/libs/constants/tags';

export type ObjectTag = { name: string } | { label: string };

/** A tag as a record carries it: projects carry names, people records. */
export type CarriedTag = ObjectTag | string;

export const isObjectTag = (tag: unknown): tag is object => typeof tag === 'object' && tag !== null;

/** The name of a tag in any form. */
export const getTagLabel = (tag: CarriedTag): string => {
  if (!isObjectTag(tag)) return tag;
  return 'name' in tag ? tag.name : tag.label;
};

type TypedTag = { type?: TagType };

export const isProjectTag = ({ type }: TypedTag): boolean => type === TAG_TYPE.PROJECT;
export const isPeopleTag = ({ type }: TypedTag): boolean => type === TAG_TYPE.PEOPLE;
