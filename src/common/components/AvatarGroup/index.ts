export { default } from './AvatarGroup';
export { getNewPlaceholderType } from './getNewPlaceholderType';
