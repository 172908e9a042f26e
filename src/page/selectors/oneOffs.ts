export * from '@/common/selectors/oneOffs';
