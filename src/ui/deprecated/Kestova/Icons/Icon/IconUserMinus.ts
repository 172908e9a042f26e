/*
 * Draws two people and a minus, joined as one path.
 */
import { createPeopleIcon } from './createPeopleIcon';

export default createPeopleIcon('IconUserMinus', 'M14.25 16.75h5');
