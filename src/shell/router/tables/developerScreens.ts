import { HomeDataChecker } from '@/screens/devtools/checker/HomeDataChecker';
import { DeveloperLists } from '@/screens/devtools/DeveloperLists';
import { TemplateApplier } from '@/screens/devtools/template/TemplateApplier';

/** Developer tools, which open from hidden rows of the settings. */
export const developerScreens = {
  devSupport: () => DeveloperLists,
  checkDataApp: () => HomeDataChecker,
  chooseTemplate: () => TemplateApplier,
};
