export { default } from '@/ui/components/OutsideHandler';
