/** Colours of engineer mode, which ignores the user's theme. */
export const colours = {
  page: '#FFFFFF',
  text: '#000000',
  note: '#6B6B6B',
  accent: 'blue',
  danger: '#CC0000',
  line: '#D6D6D6',
  field: '#F0F0F0',
};

export const engineerSheetColours = {
  background: colours.page,
  text: colours.text,
  strongText: colours.accent,
  icon: colours.text,
  separator: colours.line,
};
