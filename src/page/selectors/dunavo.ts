export * from '@/common/selectors/dunavo';
