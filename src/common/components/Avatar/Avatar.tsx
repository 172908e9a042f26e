import { Component } from 'react';
import { t } from '@/libs/i18n/t';
import type { AvatarChange } from './AvatarChange';
import AvatarEditor, { PHOTO_TYPES } from './AvatarEditor';
import { AvatarImage, type AvatarImageProps, StyledAvatar } from './AvatarImage';
import { HiddenFileInput } from './HiddenFileInput';
import { AvatarEditLink, AvatarEditLinkContainer } from './styles';

export type AvatarProps = Pick<
  AvatarImageProps,
  'name' | 'imageUrl' | 'style' | 'disabled' | 'isNewPlaceholderType'
> & {
  size: NonNullable<AvatarImageProps['size']>;
  tooltip: boolean;
  readOnly?: boolean;
  /** Takes over what is shown: without it the avatar keeps a new photo itself. */
  onChange?: (change: AvatarChange) => unknown;
};

type State = { isEditorOpen: boolean; imageUrl: string | null; newAvatarFile: File | null };

/** The round picture of a person or an account, whose photo can be changed. */
class Avatar extends Component<AvatarProps, State> {
  static defaultProps = { size: 'lg', tooltip: true } as const;

  /** For other style sheets to select. */
  static _styles = { StyledAvatar };

  override state: State = { isEditorOpen: false, imageUrl: null, newAvatarFile: null };

  getAvatarImageProps() {
    const { name, imageUrl, size, style, tooltip, disabled, isNewPlaceholderType } = this.props;
    const ownUrl = this.props.onChange ? null : this.state.imageUrl;
    return {
      name,
      size,
      style,
      tooltip,
      disabled,
      isNewPlaceholderType,
      imageUrl: ownUrl || imageUrl,
    };
  }

  doesAvatarExist = () => !!(this.props.imageUrl || this.state.imageUrl);

  openEditor = () => this.setState({ isEditorOpen: true });

  edit = (newAvatarFile: File) => this.setState({ newAvatarFile, isEditorOpen: true });

  closeEditor = () => this.setState({ isEditorOpen: false, newAvatarFile: null });

  handleChange = async (change: AvatarChange) => {
    if (this.props.onChange) await this.props.onChange(change);
    else this.setState({ imageUrl: change.dataUrl ?? null, isEditorOpen: false });
  };

  renderEditLink() {
    const title = (this.props.tooltip && this.props.name) || '';
    return this.doesAvatarExist() ? (
      <AvatarEditLink as="button" type="button" title={title}>
        {t('o+XJ9D', 'Change')}
      </AvatarEditLink>
    ) : (
      <AvatarEditLink title={title}>
        {t('Lx8S4X', 'Add photo')}
        <HiddenFileInput accept={PHOTO_TYPES} onChange={this.edit} />
      </AvatarEditLink>
    );
  }

  override render() {
    const imageProps = this.getAvatarImageProps();
    if (this.props.readOnly) return <AvatarImage {...imageProps} />;

    const { style, ...restImageProps } = imageProps;
    return (
      <>
        <AvatarEditLinkContainer
          style={style}
          $size={this.props.size}
          onClick={this.doesAvatarExist() ? this.openEditor : undefined}
        >
          <AvatarImage {...restImageProps} />
          {this.renderEditLink()}
        </AvatarEditLinkContainer>
        {this.state.isEditorOpen && (
          <AvatarEditor
            {...imageProps}
            newAvatarFile={this.state.newAvatarFile}
            onSave={this.handleChange}
            onClose={this.closeEditor}
          />
        )}
      </>
    );
  }
}

export default Avatar;
