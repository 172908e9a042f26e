export { LogoLoader as default } from '@/ui/deprecated/Loader/LogoLoader';
