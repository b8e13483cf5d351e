/** Exports both clients from one module, so that browsers load the code that they share only together with them. */
export { HcG1MqttClient } from './HcG1MqttClient';
export { HcV1MqttClient } from './HcV1MqttClient';
