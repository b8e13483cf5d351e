export { Body } from './Body';
export { BodyLogin } from './BodyLogin';
