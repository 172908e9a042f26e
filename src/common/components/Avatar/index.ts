export { default as Avatar } from './Avatar';
export { AvatarImage } from './AvatarImage';
