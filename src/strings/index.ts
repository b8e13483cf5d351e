import { commonStrings } from './commonStrings';

export { type Language, setStringsLanguage } from './stringTable';
export { commonStrings };

export const stringTables = [commonStrings];
