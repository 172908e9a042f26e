import { useMemo } from 'react';
import { getPeopleTagByLabel } from '@/common/selectors/tags';
import { useAppSelectorStrict } from '@/common/store';
import type { Person } from '@/libs/types/person';

/** The person's tags, each with the colour that the team gave it. */
export const usePersonTagsWithColor = ({ tags }: Pick<Person, 'tags'>) => {
  const tagsByName = useAppSelectorStrict(getPeopleTagByLabel);
  return useMemo(
    () => (tags ?? []).map((tag) => ({ ...tag, color: tagsByName[tag.name]?.color })),
    [tags, tagsByName],
  );
};
