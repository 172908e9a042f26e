import { useMemo } from 'react';
import { measureText } from '@/common/lib/utils/measureText';
import type { TagEntry, VisibleTag } from './TagEntry';

/** All in pixels. Labels are measured at one size, whatever the size of the tags. */
export const DEFAULT_WIDTH = 187;
const FONT_SIZE = 16;
const PADDING = 12;
const MARGIN = 4;

const measureTag = (tag: TagEntry): number => {
  const text = typeof tag === 'string' ? tag : (tag.name ?? tag.label ?? '');
  return measureText(text, FONT_SIZE) + PADDING;
};

const countFitting = (tags: readonly TagEntry[], containerWidth: number): number => {
  let width = 0;
  const firstHidden = tags.findIndex((tag, index) => {
    width += measureTag(tag) + (index > 0 ? MARGIN : 0);
    return width >= containerWidth;
  });
  return firstHidden < 0 ? tags.length : firstHidden;
};

const cutTag = (tag: TagEntry, maxWidth: number): VisibleTag =>
  typeof tag === 'string' ? { label: tag, maxWidth } : { ...tag, maxWidth };

/** Parts the tags into those that are likely to fit and the rest, without a look at the layout. */
export const splitTags = (
  tags: readonly TagEntry[],
  containerWidth: number,
): { visible: VisibleTag[]; hidden: TagEntry[] } => {
  if (!containerWidth) return { visible: [], hidden: [...tags] };
  const numFitting = countFitting(tags, containerWidth);
  const [first, ...others] = tags;
  if (numFitting > 0 || first === undefined) {
    return { visible: tags.slice(0, numFitting), hidden: tags.slice(numFitting) };
  }
  const counter = others.length > 0 ? measureTag(`+${others.length}`) + MARGIN : 0;
  return { visible: [cutTag(first, containerWidth - counter)], hidden: others };
};

type Options = { tags: readonly TagEntry[]; containerWidth: number };

export const useVisibleTags = ({ tags, containerWidth }: Options) =>
  useMemo(() => splitTags(tags, containerWidth), [tags, containerWidth]);
