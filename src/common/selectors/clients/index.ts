export { getClients, getClientsMap } from './clientsSlice';
