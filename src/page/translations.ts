import { i18n } from '@lingui/core';

// The English texts stand beside their ids in the code, so this catalog has nothing to add.
i18n.loadAndActivate({ locale: 'en', messages: {} });
