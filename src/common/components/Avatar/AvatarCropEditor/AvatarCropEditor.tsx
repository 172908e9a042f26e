import { Component, type ComponentPropsWithoutRef, createRef } from 'react';
import { noop } from '@/libs/utils/noop';
import {
  cropToNaturalSize,
  cropToWindow,
  type LoadedPicture,
  paint,
  paintImage,
} from './cropDrawing';
import {
  type CropView,
  dragPicture,
  getCroppingRect,
  getDimensions,
  getInitialSize,
  type PlacedPicture,
  type Point,
} from './cropGeometry';
import { type CrossOrigin, loadImageFile, loadImageURL } from './loadImage';

type CanvasProps = Omit<
  ComponentPropsWithoutRef<'canvas'>,
  'width' | 'height' | 'color' | 'onMouseUp' | 'onMouseMove'
>;

type AvatarCropEditorProps = CanvasProps &
  CropView & {
    /** A chosen file, or an address. */
    image?: Blob | string;
    borderRadius: number;
    /** Of the mask: red, green, blue, alpha. */
    color: readonly number[];
    crossOrigin?: CrossOrigin;
    /** Fewer pixels to draw, for slow devices; holds for every editor from then on. */
    disableHiDPIScaling: boolean;
    onLoadFailure: (error: unknown) => void;
    onLoadSuccess: (picture: LoadedPicture) => void;
    /** The picture can be cropped now. */
    onImageReady: () => void;
    onImageChange: () => void;
    onMouseUp: () => void;
    onMouseMove: (event: MouseEvent | TouchEvent) => void;
    onPositionChange: (center: Point) => void;
  };

type State = {
  drag: boolean;
  /** Where the pointer was last, once it has moved since the press. */
  mx: number | null;
  my: number | null;
  image: PlacedPicture | LoadedPicture;
};

const isTouchDevice =
  'ontouchstart' in globalThis || (globalThis.navigator?.maxTouchPoints ?? 0) > 0;
let pixelRatio = globalThis.devicePixelRatio || 1;

const EVENTS = isTouchDevice
  ? {
      press: ['touchstart', 'mousedown'],
      move: ['touchmove', 'mousemove'],
      release: ['touchend', 'mouseup'],
    }
  : { press: ['mousedown'], move: ['mousemove'], release: ['mouseup'] };

const NO_PICTURE = { x: 0.5, y: 0.5 };

const getPointer = (event: MouseEvent | TouchEvent): Point => {
  if (!('targetTouches' in event)) return { x: event.clientX, y: event.clientY };
  const touch = event.targetTouches[0];
  return { x: touch?.pageX ?? 0, y: touch?.pageY ?? 0 };
};

/** A picture that is moved under a window; its owner's reference takes the crop. */
export class AvatarCropEditor extends Component<AvatarCropEditorProps, State> {
  static defaultProps = {
    width: 200,
    height: 200,
    border: 25,
    borderRadius: 0,
    scale: 1,
    rotate: 0,
    color: [0, 0, 0, 0.5],
    disableBoundaryChecks: false,
    disableHiDPIScaling: false,
    onLoadFailure: noop,
    onLoadSuccess: noop,
    onImageReady: noop,
    onImageChange: noop,
    onMouseUp: noop,
    onMouseMove: noop,
    onPositionChange: noop,
  };

  override state: State = { drag: false, mx: null, my: null, image: NO_PICTURE };

  canvas = createRef<HTMLCanvasElement>();
  listening = new AbortController();

  // For the owner's own use too.
  loadImageURL = loadImageURL;
  loadImageFile = loadImageFile;

  override componentDidMount() {
    const { image, disableHiDPIScaling } = this.props;
    if (disableHiDPIScaling && pixelRatio !== 1) {
      pixelRatio = 1;
      this.forceUpdate();
    }
    if (image) this.loadImage(image);
    this.redraw();

    // Not passive, so that a drag scrolls nothing; React's own touch listeners are.
    const options = { passive: false, signal: this.listening.signal };
    const listen = (target: EventTarget | null, types: string[], listener: EventListener) => {
      for (const type of types) target?.addEventListener(type, listener, options);
    };
    listen(this.canvas.current, EVENTS.press, this.handleMouseDown);
    listen(document, EVENTS.move, this.handleMouseMove as EventListener);
    listen(document, EVENTS.release, this.handleMouseUp);
  }

  override componentDidUpdate(previous: AvatarCropEditorProps, previousState: State) {
    const { image, width, height } = this.props;
    const isOther = image !== previous.image;
    if ((isOther && image) || width !== previous.width || height !== previous.height) {
      this.loadImage(image);
    } else if (isOther) {
      this.setState({ image: NO_PICTURE });
    }
    this.redraw();

    const { mx, my, image: picture } = this.state;
    const hasChanged =
      isOther ||
      (['width', 'height', 'position', 'scale', 'rotate'] as const).some(
        (name) => this.props[name] !== previous[name],
      ) ||
      mx !== previousState.mx ||
      my !== previousState.my ||
      picture.x !== previousState.image.x ||
      picture.y !== previousState.image.y;
    if (hasChanged) this.props.onImageChange();
  }

  override componentWillUnmount() {
    this.listening.abort();
  }

  /** Nothing until the picture has been loaded. */
  getPicture(): LoadedPicture | undefined {
    const { image } = this.state;
    return 'resource' in image ? image : undefined;
  }

  /** In fractions of the picture. */
  getCroppingRect() {
    return getCroppingRect(this.props, this.state.image);
  }

  /** The crop at the window's size. */
  getImageScaledToCanvas() {
    return cropToWindow(this.props, this.getPicture());
  }

  /** The crop at the picture's own resolution. */
  getImage() {
    return cropToNaturalSize(this.props, this.getPicture());
  }

  async loadImage(image: AvatarCropEditorProps['image']) {
    const isWanted = () => image === this.props.image && !this.listening.signal.aborted;
    try {
      const loaded =
        typeof image === 'string'
          ? await this.loadImageURL(image, this.props.crossOrigin)
          : await this.loadImageFile(image as Blob);
      if (isWanted()) this.handleImageReady(loaded);
    } catch (error) {
      if (isWanted()) this.props.onLoadFailure(error);
    }
  }

  handleImageReady(resource: HTMLImageElement) {
    const naturalSize = { width: resource.naturalWidth, height: resource.naturalHeight };
    const image = { ...getInitialSize(this.props, naturalSize), resource, x: 0.5, y: 0.5 };
    this.setState({ drag: false, image }, () => this.props.onImageReady());
    this.props.onLoadSuccess(image);
  }

  redraw() {
    const context = this.canvas.current?.getContext('2d');
    if (!context) return;
    context.clearRect(0, 0, context.canvas.width, context.canvas.height);
    paint(context, this.props, { ...this.props, pixelRatio });
    const picture = this.getPicture();
    if (picture) paintImage(context, this.props, picture, pixelRatio);
  }

  handleMouseDown = (event: Event) => {
    event.preventDefault();
    this.setState({ drag: true, mx: null, my: null });
  };

  handleMouseMove = (event: MouseEvent | TouchEvent) => {
    const { drag, mx, my } = this.state;
    if (!drag) return;
    event.preventDefault();

    const { x, y } = getPointer(event);
    const picture = this.getPicture();
    if (picture && mx !== null && my !== null) {
      const center = dragPicture(this.props, picture, { x: x - mx, y: y - my });
      this.props.onPositionChange(center);
      this.setState({ image: { ...picture, ...center } });
    }
    this.setState({ mx: x, my: y });
    this.props.onMouseMove(event);
  };

  handleMouseUp = () => {
    if (!this.state.drag) return;
    this.setState({ drag: false });
    this.props.onMouseUp();
  };

  override render() {
    const {
      image,
      width: _width,
      height: _height,
      border,
      borderRadius,
      scale,
      rotate,
      position,
      color,
      crossOrigin,
      disableBoundaryChecks,
      disableHiDPIScaling,
      onLoadFailure,
      onLoadSuccess,
      onImageReady,
      onImageChange,
      onMouseUp,
      onMouseMove,
      onPositionChange,
      style,
      ...attributes
    } = this.props;
    const { width, height } = getDimensions(this.props);
    const cursor = this.state.drag ? 'grabbing' : 'grab';
    return (
      <canvas
        {...attributes}
        ref={this.canvas}
        width={width * pixelRatio}
        height={height * pixelRatio}
        style={{ width, height, cursor, touchAction: 'none', ...style }}
      />
    );
  }
}
