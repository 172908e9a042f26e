export * from '@/libs/constants/roles';
