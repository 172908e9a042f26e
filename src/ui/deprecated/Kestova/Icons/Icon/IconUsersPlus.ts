/*
 * Draws two people and a plus, joined as one path.
 */
import { createPeopleIcon } from './createPeopleIcon';

export default createPeopleIcon('IconUsersPlus', 'M16.75 14.25v5M14.25 16.75h5');
