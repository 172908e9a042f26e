/*
 * Applies template actions to the templates and their load state, leaving the projects alone. A
 * finished load replaces the whole map, while a single template is merged over its stored one. The
 * switch has no default, so callers must pass template actions only.
 */
import type { TemplatesAction } from '../../actions/projects/actionRecords';
import {
  TEMPLATE_LOADED,
  TEMPLATES_DELETED,
  TEMPLATES_LOAD_FAILED,
  TEMPLATES_LOAD_FINISH,
  TEMPLATES_LOAD_START,
  TEMPLATES_UPDATED,
} from '../../actions/projects/actionTypes';
import { keyBy } from '../../lib/keyBy';
import { omitOne } from '../../lib/records/omit';
import type { ProjectsState } from '../../state/projects';

import { mapTemplate, mergeTemplates } from './mapTemplate';

export const changeTemplates = (state: ProjectsState, action: TemplatesAction): ProjectsState => {
  switch (action.type) {
    case TEMPLATES_LOAD_START:
      return { ...state, templatesLoadState: 'LOADING' };
    case TEMPLATES_LOAD_FAILED:
      return { ...state, templatesLoadState: 'FAILED' };
    case TEMPLATES_LOAD_FINISH: {
      // Mapped afresh and not merged: templates absent from the reply go, and earlier stored dates
      // aren't kept.
      const templates = keyBy(action.templates.map(mapTemplate), 'project_template_id');
      return { ...state, templates, templatesLoadState: 'LOADED' };
    }
    case TEMPLATES_UPDATED:
    case TEMPLATE_LOADED: {
      const { project_template_id: id } = action.template;
      const stored = state.templates[id];
      const template = mergeTemplates(stored, action.template);
      // mergeTemplates returns the stored object when nothing differs, so comparing identity is
      // enough.
      if (template === stored) return state;
      return { ...state, templates: { ...state.templates, [id]: template } };
    }
    case TEMPLATES_DELETED:
      if (!state.templates[Number(action.templateId)]) return state;
      return { ...state, templates: omitOne(state.templates, action.templateId) };
  }
};
