import { config } from '@/libs/config/config';
import { QuilloClientMainAdapter } from './QuilloClientMainAdapter';

void config.initialize(QuilloClientMainAdapter);
