import { ViravAzePlatform } from '@/libs/types/environment';

/** The same on every machine; a magic link opens only on the device that asked for it. */
export const deviceId = ViravAzePlatform.Desktop;
