// Import only types from here. To create an action, import the module with its action creator.
export * as app from './appActions';
export * as auth from './authActions';
export * as backup from './backupActions';
export * as config from './configActions';
export * as eventLog from './eventLogActions';
export * as hcConfig from './hcConfigActions';
export * as home from './homeActions';
export * as log from './logActions';
export * as metering from './meteringActions';
export * as notification from './notificationActions';
export * as push from './pushActions';
export * as speaker from './speakerActions';
export * as status from './statusActions';
export * as tesso from './tessoActions';
export * as weather from './weatherActions';
