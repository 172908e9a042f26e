export * from '@/common/actions/clients';
