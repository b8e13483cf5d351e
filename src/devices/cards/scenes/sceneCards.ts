export { Scene } from './Scene';
export { SceneCustom } from './SceneCustom';
