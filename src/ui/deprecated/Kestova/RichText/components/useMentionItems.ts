import { getPeopleWithAccount } from '@/common/selectors/people/mentions';
import { useAppSelectorStrict } from '@/common/store';

const NOBODY: readonly object[] = [];

/** Who or what can be mentioned; nothing is looked up for an editor without mentions. */
export const useMentionItems = (isEnabled: boolean, data: readonly object[] | null) =>
  useAppSelectorStrict((state): readonly object[] => {
    if (!isEnabled) return NOBODY;
    return data ?? getPeopleWithAccount(state) ?? NOBODY;
  });
