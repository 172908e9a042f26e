export * from '@/common/actions/jwt';
