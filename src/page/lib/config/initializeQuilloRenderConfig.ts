import { config } from '@/libs/config/config';
import { QuilloRenderClientAdapter } from './QuilloRenderClientAdapter';

void config.initialize(QuilloRenderClientAdapter);
