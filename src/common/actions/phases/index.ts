export * from './loadPhases';
export * from './phaseRecords';
export * from './phaseRequests';
export * from './phases';
