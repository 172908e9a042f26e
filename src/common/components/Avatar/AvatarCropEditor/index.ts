export { AvatarCropEditor, AvatarCropEditor as default } from './AvatarCropEditor';
