/*
 * The way of a change from the service to the slices:
 * - `useLiveUpdates` opens the socket, and `catchUp` brings what was missed before;
 * - `onSocketMessageReceive` tells apart what a frame can be: a timer's event, many changes at once,
 *   a notice for the user, or one change, which goes to `handleEntityChange`;
 * - `getActionTypes` names the action for each kind of record and change, and `getAction` fills in
 *   the fields that the slices read of it.
 */
export { useLiveUpdates } from './useLiveUpdates';
