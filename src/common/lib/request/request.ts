import { send } from './send';
import { ajaxForm, upload, uploadAws } from './upload';
import { createVerbs } from './verbs';

/** The road of the page's older calls to the service. */
export const request = { ...createVerbs(send), ajaxForm, uploadAws, upload, send };
