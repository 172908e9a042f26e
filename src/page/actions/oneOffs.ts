export * from '@/common/actions/oneOffs';
