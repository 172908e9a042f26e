export { padTo2Digits } from '@/libs/utils/padTo2Digits';
