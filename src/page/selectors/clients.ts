export * from '@/common/selectors/clients';
