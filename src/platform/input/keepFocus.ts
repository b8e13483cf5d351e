/** For a view around a text field: in a browser a press beside the field would take its keyboard away. */
export const keepFocus = {};
