import { EngineerPage, HeaderButton } from './kit/EngineerPage';

const EmptyPage = ({ title }: { title: string }) => (
  <EngineerPage
    title={title}
    right={<HeaderButton iconName="add" accessibilityLabel="Add" onPress={() => {}} />}
  />
);

/** Installers leave these to the users, who have screens for them. */
export const EngineerRules = () => <EmptyPage title="Rules" />;
export const EngineerScenes = () => <EmptyPage title="Scenes" />;
export const EngineerSchedules = () => <EmptyPage title="Schedules" />;
