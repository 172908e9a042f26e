import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { type Person, PersonType } from '@/libs/types/person';
import { Placeholder } from '@/libs/types/placeholder';

type PlaceholderFields = Partial<Pick<Person, 'people_type_id' | 'new_role_placeholder'>>;

export const isNewPlaceholderType = ({ person }: { person: PlaceholderFields }): boolean =>
  person.people_type_id === PersonType.PLACEHOLDER &&
  person.new_role_placeholder !== Placeholder.Legacy &&
  // Last, since faces are also shown before anybody is signed in and has flags.
  featureFlags.isFeatureEnabled(FeatureFlag.PlaceholdersPackaging);
