import { stringTable } from '@/strings/stringTable';
import { uiStrings } from '@/ui/uiStrings';
import { EngineerPage, HeaderButton } from './kit/EngineerPage';

const titles = stringTable({
  rules: ['Rules', 'Rule'],
  scenes: ['Scenes', 'Cảnh'],
  schedules: ['Schedules', 'Lịch'],
});

const EmptyPage = ({ title }: { title: string }) => (
  <EngineerPage
    title={title}
    right={<HeaderButton iconName="add" accessibilityLabel={uiStrings.add} onPress={() => {}} />}
  />
);

/** Installers leave these to the users, who have screens for them. */
export const EngineerRules = () => <EmptyPage title={titles.rules} />;
export const EngineerScenes = () => <EmptyPage title={titles.scenes} />;
export const EngineerSchedules = () => <EmptyPage title={titles.schedules} />;
