export { SingleTabView } from './SingleTabView';
export { TabView } from './TabView';
