export { FlatlistNormal } from './FlatlistNormal';
export { KeyboardAwareFlatList } from './KeyboardAwareFlatList';
