export { default } from '@/ui/deprecated/Avatar/avatar-default';
