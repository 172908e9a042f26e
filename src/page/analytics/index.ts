export * from '@/libs/web/analytics/analytics';
export { ANALYTICS_API_KEY } from '@/libs/web/analytics/analyticsApiKey';
