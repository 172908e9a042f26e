export * from '@/common/actions/phases';
