export * from '@/common/actions/projects';
