import { HomeDataChecker } from '@/screens/devtools/checker/HomeDataChecker';
import { DeveloperLists } from '@/screens/devtools/DeveloperLists';
import { TemplateApplier } from '@/screens/devtools/template/TemplateApplier';

/** Tools for whoever builds the app, behind hidden rows of the settings. */
export const developerScreens = {
  devSupport: () => DeveloperLists,
  checkDataApp: () => HomeDataChecker,
  chooseTemplate: () => TemplateApplier,
};
