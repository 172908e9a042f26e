import { expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { addDepartment, deleteDepartment, updateDepartment } from './departments';

test('departments are added, changed and deleted as the service answers', async () => {
  const { dispatch, getState } = createSignedInStore();
  fakeFetch(({ body }) => ({ json: { department_id: 7, ...JSON.parse(String(body)) } }));
  const { payload } = await dispatch(addDepartment({ name: 'Film', parent_id: 3 }));
  expect(payload.department_id).toBe(7);
  await dispatch(updateDepartment(7, { name: 'Motion' }));
  const before = getState().departments;
  expect(before.departments).toEqual({ 7: { id: 7, department_id: 7, name: 'Motion' } });

  vi.spyOn(logger, 'log').mockReturnValue();
  fakeFetch(() => ({ status: 422, json: { message: 'No' } }));
  for (const edit of [addDepartment({ name: '' }), updateDepartment(7, {}), deleteDepartment(7)]) {
    await expect(dispatch<Promise<unknown>>(edit)).rejects.toMatchObject({ message: 'No' });
  }
  expect(getState().departments).toBe(before);

  fakeFetch(() => ({ status: 204 }));
  await dispatch(deleteDepartment(7));
  expect(getState().departments.departments).toEqual({});
});
