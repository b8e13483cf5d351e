/**
 * The names of the home templates, as installers know them. They have their own file, so that a screen can list them
 * without loading the templates.
 */
export const templateNames = [
  'Template A1',
  'Template A2',
  'Template A3',
  'Template A4',
  'Template A5',
  'Template A6',
  'Template A7',
  'Template A8',
  'Template A9',
  'Template A10 A14',
  'Template A11',
  'Template A12',
  'Template 12A',
  'Template A15-A16',
  'Template A17',
  'Template A18',
] as const;

export type TemplateName = (typeof templateNames)[number];
