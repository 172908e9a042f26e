const DATA_URL =
  /^\s*data:([a-z]+\/[a-z]+(;[a-z-]+=[a-z-]+)?)?(;base64)?,[a-z0-9\s@!$&'()*+;=\-._~:/?%]*$/i;

export type CrossOrigin = 'anonymous' | 'use-credentials';

export const loadImageURL = (
  address: string,
  crossOrigin?: CrossOrigin,
): Promise<HTMLImageElement> =>
  new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('The picture can’t be loaded'));
    if (crossOrigin !== undefined && !DATA_URL.test(address)) image.crossOrigin = crossOrigin;
    image.src = address;
  });

const readAsDataURL = (file: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });

export const loadImageFile = async (file: Blob): Promise<HTMLImageElement> =>
  loadImageURL(await readAsDataURL(file));
