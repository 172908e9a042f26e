import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';

/** How the search service compares a text with names. */
export enum MatchAlgorithm {
  CONTAINS = 'contains',
  EXACT = 'exact',
  FULL_TEXT_EXACT = 'full_text_exact',
  FULL_TEXT_WILDCARD = 'full_text_wildcard',
}

const hasNewAlgorithms = () => featureFlags.isFeatureEnabled(FeatureFlag.SearchBeyondLimitsNewAlg);

export const getQueryAlg = (): MatchAlgorithm =>
  hasNewAlgorithms() ? MatchAlgorithm.CONTAINS : MatchAlgorithm.FULL_TEXT_WILDCARD;

export const getLookupAlg = (): MatchAlgorithm =>
  hasNewAlgorithms() ? MatchAlgorithm.EXACT : MatchAlgorithm.FULL_TEXT_EXACT;
