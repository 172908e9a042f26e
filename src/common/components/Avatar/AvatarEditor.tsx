/*
 * Renders a dialog that moves between three views: the current picture, a crop editor and a
 * progress bar, chosen by `isEditing` and `isSaving` in the state. A picked file goes through
 * `edit` into the state and from there to the crop editor, whose canvas `onSave` reads through a
 * ref. The result travels through `handOver` to the owner's `onSave` prop as a data URL and a
 * blob; a removal travels the same way as an empty change. A refused save leads back to the crop
 * with its position and zoom, which live in this state and not in the crop editor.
 */
import { Component, createRef } from 'react';
import { t } from '@/libs/i18n/t';
import { Button } from '@/ui/deprecated/Button/Button';
import Canvas from '@/ui/deprecated/Icons/icon-canvas';
import { IconTrash } from '@/ui/deprecated/Kestova/Icons/Icon/IconTrash';
import { Modal } from '@/ui/deprecated/Modal';
import ProgressModal from '@/ui/deprecated/ProgressBar/ProgressModal';
import { SnackbarContext } from '@/ui/deprecated/Snackbar/SnackbarContext';
import { ErrorText } from '@/ui/deprecated/Text';
import type { AvatarChange } from './AvatarChange';
import { AvatarCropEditor } from './AvatarCropEditor/AvatarCropEditor';
import type { Point } from './AvatarCropEditor/cropGeometry';
import { AvatarImage, type AvatarImageProps } from './AvatarImage';
import dataURItoBlob from './dataUriToBlob';
import { HiddenFileInput } from './HiddenFileInput';
import { AvatarEditorContainer, ZoomFactorContainer } from './styles';

/**
 * Only a hint to the file chooser, which may still let other files through; those end in
 * `handleLoadFailure`.
 */
export const PHOTO_TYPES = 'image/png, image/jpg, image/jpeg';

const CLOSE_DELAY_MS = 500;

type AvatarEditorProps = Pick<AvatarImageProps, 'name' | 'imageUrl'> & {
  /**
   * With a file the dialog opens in the crop view, without one on the current picture.
   */
  newAvatarFile?: File | null;
  /** A refusal brings the user back to the picture. */
  onSave?: (change: AvatarChange) => unknown;
  onClose?: () => void;
};

type State = {
  isEditing: boolean;
  isSaving: boolean;
  /** In percent. */
  progress: number;
  newAvatarFile?: File | null;
  /**
   * Set when the chosen file failed to load; the first view then shows an error, and Cancel in the
   * place of Remove.
   */
  isUnreadable: boolean;
  zoomFactor: number;
  /** Outlasts the saving view, so that a failed save leaves the picture where it was put. */
  position?: Point;
};

/** The dialog in which a photo is chosen, cropped, or removed. */
class AvatarEditor extends Component<AvatarEditorProps, State> {
  static override contextType = SnackbarContext;
  /**
   * Gives the type alone; React fills in the value because of `contextType`.
   */
  declare context: React.ContextType<typeof SnackbarContext>;

  /**
   * Reads the props once, at mounting. A `newAvatarFile` that changes later doesn't get into the
   * state.
   */
  override state: State = {
    isEditing: !!this.props.newAvatarFile,
    isSaving: false,
    progress: 0,
    newAvatarFile: this.props.newAvatarFile,
    isUnreadable: false,
    zoomFactor: 1,
  };

  cropEditor = createRef<AvatarCropEditor>();

  close = () => this.props.onClose?.();

  /**
   * The position belongs to the former picture, so it is cleared along with the old error.
   */
  edit = (newAvatarFile: File) =>
    this.setState({ newAvatarFile, isEditing: true, isUnreadable: false, position: undefined });

  /**
   * Back to the first view, where another file can be chosen; `edit` takes the error away again.
   */
  handleLoadFailure = () => this.setState({ isEditing: false, isUnreadable: true });

  /** Tells whether the owner has taken it; the user hears of a failure here. */
  handOver = async (change: AvatarChange, failure: string) => {
    try {
      // Awaiting catches both a throw and a rejected promise. Without an `onSave` prop the change
      // counts as taken.
      await this.props.onSave?.(change);
      return true;
    } catch {
      this.context?.showError(failure);
      return false;
    }
  };

  onSave = async () => {
    const editor = this.cropEditor.current;
    // Until then the crop is an empty picture, which would take the place of the photo.
    if (!editor?.getPicture()) return;
    // The canvas has to be read before `isSaving` is set: the progress view replaces the crop
    // editor, and the ref is null from then on.
    const dataUrl = editor.getImageScaledToCanvas().toDataURL('image/png');
    this.setState({ isSaving: true, progress: 10 });
    const isSaved = await this.handOver(
      { dataUrl, blob: dataURItoBlob(dataUrl) },
      t('E8VFFj', 'The photo couldn’t be saved. Please try again.'),
    );
    if (isSaved) {
      // The bar knows just two values, 10 while the owner works and 100 once it has taken the
      // photo.
      this.setState({ progress: 100 });
      // Leaves the full bar in view for half a second before the dialog goes.
      setTimeout(this.close, CLOSE_DELAY_MS);
    } else this.setState({ isSaving: false });
  };

  /**
   * Closes without waiting for the answer. `handOver` catches a failure itself, so the promise can
   * be left alone, and the message comes as a snackbar, outside the dialog.
   */
  onRemove = () => {
    this.handOver({}, t('+6i/M9', 'The photo couldn’t be removed. Please try again.'));
    this.close();
  };

  renderPicture() {
    const { name, imageUrl } = this.props;
    const { isEditing, newAvatarFile, zoomFactor, position, isUnreadable } = this.state;
    if (!isEditing) {
      return (
        <>
          <AvatarEditorContainer>
            <AvatarImage size="xl" name={name} imageUrl={imageUrl} />
          </AvatarEditorContainer>
          {isUnreadable && (
            <ErrorText
              role="alert"
              style={{ justifyContent: 'center', marginTop: 16, textAlign: 'center' }}
            >
              {t('pnM1PP', 'This file can’t be shown. Choose a PNG or JPEG picture.')}
            </ErrorText>
          )}
        </>
      );
    }
    return (
      <>
        <AvatarEditorContainer>
          <AvatarCropEditor
            ref={this.cropEditor}
            image={newAvatarFile || imageUrl || undefined}
            width={200}
            height={200}
            borderRadius={100}
            border={[96, 7]}
            scale={zoomFactor}
            color={[0, 0, 0, 0.7]}
            position={position}
            onPositionChange={(center) => this.setState({ position: center })}
            onLoadFailure={this.handleLoadFailure}
          />
        </AvatarEditorContainer>
        <ZoomFactorContainer>
          <Canvas width={16} height={13} />
          <input
            type="range"
            aria-label={t('ACjxWW', 'Zoom')}
            min={0.8}
            max={2.2}
            step={0.1}
            value={zoomFactor}
            onChange={({ target }) => this.setState({ zoomFactor: target.valueAsNumber })}
          />
          <Canvas />
        </ZoomFactorContainer>
      </>
    );
  }

  /**
   * The file input sits inside a button drawn as a label, so a click on the label opens the
   * chooser. Remove is offered only in the first view, and not after an unreadable file.
   */
  renderActions() {
    const { isEditing, isUnreadable } = this.state;
    return (
      <>
        {isEditing ? (
          <Button onClick={this.onSave}>{t('tfDRzk', 'Save')}</Button>
        ) : (
          <Button as="label">
            {t('h4rVqT', 'Change photo')}
            <HiddenFileInput accept={PHOTO_TYPES} onChange={this.edit} />
          </Button>
        )}
        {isEditing || isUnreadable ? (
          <Button appearance="secondary" onClick={this.close}>
            {t('dEgA5A', 'Cancel')}
          </Button>
        ) : (
          <Button appearance="danger" icon={IconTrash} onClick={this.onRemove}>
            {t('t/YqKh', 'Remove')}
          </Button>
        )}
      </>
    );
  }

  override render() {
    const { isEditing, isSaving, progress } = this.state;
    const title = t('ypXgan', 'Update profile photo');
    if (isSaving) {
      return <ProgressModal title={title} progress={progress} height={560} onClose={this.close} />;
    }
    // True for the view the dialog opened with. The key below mounts a new Modal when `isEditing`
    // changes, which would play the opening animation again. Opened without a file, false equals
    // false and it animates; after a choice, true differs from false and it doesn't.
    const isFirstView = isEditing === !!this.props.newAvatarFile;
    return (
      <Modal
        // Each view begins in its first field.
        key={String(isEditing)}
        isOpen
        focusFirstEl
        noAnimation={!isFirstView}
        noBgTransition={!isFirstView}
        onClose={this.close}
      >
        <Modal.Header>
          <Modal.Title>{title}</Modal.Title>
        </Modal.Header>
        <Modal.Body style={{ minHeight: 150 }}>{this.renderPicture()}</Modal.Body>
        <Modal.Actions style={{ justifyContent: 'center' }}>{this.renderActions()}</Modal.Actions>
      </Modal>
    );
  }
}

export default AvatarEditor;
