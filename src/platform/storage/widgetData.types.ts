/**
 * Stores a value as JSON for the home-screen widget. It goes into the secure store, because the account's token is one
 * of the values. Errors are ignored.
 */
export type WriteWidgetData = (group: string, key: string, value: unknown) => void;
