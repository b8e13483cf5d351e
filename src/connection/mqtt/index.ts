/** Both clients in one, so that a browser loads what they share with them and not at the start. */
export { HcG1MqttClient } from './HcG1MqttClient';
export { HcV1MqttClient } from './HcV1MqttClient';
