export { SingleTabView } from './SingleTabView';
export { TabPage } from './TabPage';
export { TabView } from './TabView';
