/*
 * Builds the sentence for one changed field from its label, its shown values and the template
 * chosen beforehand. Chain fields are tried first, by their raw values; the rest goes to the
 * writer for its template, which returns only the part after the label and so begins with a space
 * unless it is empty. A template without a writer gives an empty text, and then the label is
 * dropped too.
 */
import { getField } from '@/libs/utils/records';
import type { HistoryChange } from './historyChange';
import { booleanLabels, noInfoKeys, removedWithValues } from './phraseKeys';

type Change = Pick<
  HistoryChange,
  'fieldKey' | 'nextPrevData' | 'template' | 'prettierKey' | 'prevPeopleName' | 'nextPeopleName'
>;

const chainPhrases: Partial<Record<string, { added: string; removed: string }>> = {
  root_task_id: { added: 'Added to task chain', removed: 'Removed from task chain' },
  parent_task_id: { added: 'Added parent task', removed: 'Removed parent task' },
};

const isWritable = (value: unknown) => typeof value === 'string' || typeof value === 'number';

const writeAssignees = ({ prevPeopleName, nextPeopleName }: Change) => {
  // An empty list of assignees arrives as an empty string and counts as nobody: [1], then [] reads
  // "removed *Ann*".
  if (!nextPeopleName) return prevPeopleName ? ` removed *${prevPeopleName}*` : '';
  return `${prevPeopleName ? ` from *${prevPeopleName}*` : ''} to *${nextPeopleName}*`;
};

const writeReplaced = ({ fieldKey, nextPrevData, prettierKey }: Change) => {
  if (noInfoKeys.includes(fieldKey)) return ' updated';
  const mark = prettierKey === 'Color' ? '#' : '';
  const { prevPrettier, nextPrettier } = nextPrevData;
  return ` from *${mark}${prevPrettier}* to *${mark}${nextPrettier}*`;
};

const writeAdded = ({ fieldKey, nextPrevData: { nextPrettier } }: Change) => {
  // A switched-on field has true as its shown value, which is no string or number, so only the
  // verb is written, as in "Non-billable added".
  const isShown = !noInfoKeys.includes(fieldKey) && isWritable(nextPrettier);
  return ` ${booleanLabels[fieldKey]?.added ?? 'added'} ${isShown ? `*${nextPrettier}*` : ''}`;
};

const writeRemoved = ({ fieldKey, nextPrevData: { prevPrettier } }: Change) => {
  const words = booleanLabels[fieldKey];
  if (words) return ` ${words.removed} `;
  // A removed value may be an object, of which just the name is written.
  const value = getField(prevPrettier, 'name') ?? prevPrettier;
  const isShown = removedWithValues.includes(fieldKey) && isWritable(value);
  return ` removed ${isShown ? `*${value}*` : ''}`;
};

const writeChange = (change: Change): string => {
  switch (change.template) {
    case 'personUpdate':
      return writeAssignees(change);
    case 'fromTo':
      return writeReplaced(change);
    case 'adding':
      return writeAdded(change);
    case 'removing':
      return writeRemoved(change);
    default:
      return '';
  }
};

/** The change in one line, its values between asterisks; empty where there is nothing to tell. */
export const makePrettyPhrase = (change: Change): string => {
  const { fieldKey, nextPrevData, prettierKey } = change;
  const chainPhrase = chainPhrases[fieldKey];
  // Only joining or leaving has a phrase: null, then 5 is "Added to task chain", while 4, then 5
  // falls through and ends up empty.
  if (chainPhrase && Boolean(nextPrevData.next) !== Boolean(nextPrevData.prev)) {
    return nextPrevData.next ? chainPhrase.added : chainPhrase.removed;
  }
  const text = writeChange(change);
  return text && `${prettierKey}${text}`;
};
