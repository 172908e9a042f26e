/*
 * Thunks that load, create, update and delete project templates through the service and pass the
 * answers to the store. The writes await the service before they dispatch, so a refused request
 * rejects and leaves the templates as they were. Creating and updating take the same route: the
 * form is mapped to the request's shape, and the answer is sanitized before it is stored and
 * returned. Only the load of all templates catches its own failure.
 */
import type { ProjectTemplate, RawProjectTemplate } from '@/libs/types/projectTemplate';
import { api3 } from '../../api3/api3';
import { trackEvent } from '../../lib/gtm';
import { logFailure } from '../../lib/logFailure';
import { getTemplateById } from '../../selectors/projects/projectsSlice';
import type { AppThunk } from '../../state/appThunk';
import { sanitizeFetchedProject } from '../projects.helpers';
import type { TemplatesAction } from './actionRecords';
import {
  TEMPLATE_LOADED,
  TEMPLATES_DELETED,
  TEMPLATES_LOAD_FAILED,
  TEMPLATES_LOAD_FINISH,
  TEMPLATES_LOAD_START,
  TEMPLATES_UPDATED,
} from './actionTypes';
import { mapTemplateToV3, type TemplateForm } from './mapTemplateToV3';

export const TEMPLATE_LIMITS = { total: 50, milestones: 200, phases: 200, tasks: 200 } as const;

/**
 * Both writes send it, so a created and an updated template are asked for with the same
 * expansions.
 */
const QUERY = { expand: 'project_team,project_dates' };

/** Loads at each call; never rejects. A failure shows in the slice's load state. */
export const ensureTemplatesLoaded = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch<TemplatesAction>({ type: TEMPLATES_LOAD_START });
  try {
    const templates = await api3.getAllTemplates();
    // Stands inside the `try`, so an error thrown while the list is being stored also ends in the
    // failed state.
    dispatch<TemplatesAction>({ type: TEMPLATES_LOAD_FINISH, templates });
  } catch (error) {
    logFailure(error);
    dispatch<TemplatesAction>({ type: TEMPLATES_LOAD_FAILED });
  }
};

export const ensureTemplateLoaded =
  (templateId: number): AppThunk<Promise<ProjectTemplate | undefined>> =>
  async (dispatch, getState) => {
    const template = await api3.getProjectTemplate({ id: templateId });
    dispatch<TemplatesAction>({ type: TEMPLATE_LOADED, template });
    // Read back after the dispatch, so the caller gets the template as the selector gives it, not
    // the raw answer; undefined when the selector finds none.
    return getTemplateById(getState(), templateId);
  };

export const createTemplate =
  (newTemplate: TemplateForm): AppThunk<Promise<RawProjectTemplate>> =>
  async (dispatch) => {
    const data = mapTemplateToV3(newTemplate);
    const template = sanitizeFetchedProject(
      await api3.createProjectTemplate({ data, query: QUERY }),
    );
    // The same action as for an update, so its type doesn't tell a reducer whether the template is
    // new.
    dispatch<TemplatesAction>({ type: TEMPLATES_UPDATED, template });
    trackEvent('Template added');
    return template;
  };

export const updateTemplate =
  (id: number, newTemplate: TemplateForm): AppThunk<Promise<RawProjectTemplate>> =>
  async (dispatch) => {
    const data = mapTemplateToV3(newTemplate);
    const template = sanitizeFetchedProject(
      await api3.updateProjectTemplate({ id, data, query: QUERY }),
    );
    dispatch<TemplatesAction>({ type: TEMPLATES_UPDATED, template });
    trackEvent('Template updated');
    return template;
  };

export const deleteTemplate =
  (id: number | string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await api3.deleteProjectTemplate({ id });
    // The id may come as text: '7' is sent to the service as it is, but the action carries the
    // number 7.
    dispatch<TemplatesAction>({ type: TEMPLATES_DELETED, templateId: Number(id) });
  };
