/*
 * Builds a table of candidate rows, drops those whose condition fails and puts each remaining one
 * in its own group. The key is both the React key and the route that a press opens.
 */
import { navigation } from '@/handles/navigation';
import { launchSettings } from '@/store/launchSettings';
import { settingStrings } from '@/strings';
import { isTablet } from '@/ui/layout';
import { SettingGroup } from './SettingPage';
import { SettingRow } from './SettingRow';

/** Rows that open the developers' tools. They only work on phones. */
export function DeveloperRows({ isRevealed }: { isRevealed: boolean }) {
  const isProduct = launchSettings.typeServer === 'product';
  // Unrevealed, a product server shows no row and another server shows checkDataApp. Revealed, a
  // product server shows the first two and another server all three.
  const rows = [
    { title: settingStrings.checkDataApp, key: 'checkDataApp' as const, isShown: isRevealed || !isProduct },
    { title: settingStrings.template, key: 'chooseTemplate' as const, isShown: isRevealed },
    { title: 'Developer Mode', key: 'devSupport' as const, isShown: isRevealed && !isProduct },
  ];
  return rows
    .filter(({ isShown }) => isShown)
    .map(({ title, key }) => (
      <SettingGroup key={key}>
        <SettingRow leftTitle={title} onPress={isTablet ? undefined : () => navigation.open(key)} />
      </SettingGroup>
    ));
}
