/**
 * Exports both clients from one module. The web build can then leave them and the code that they share out of the files
 * that are loaded at the start.
 */
export { HcG1MqttClient } from './HcG1MqttClient';
export { HcV1MqttClient } from './HcV1MqttClient';
