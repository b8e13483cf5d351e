import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import type { ReactElement } from 'react';
import { TextInput } from 'react-native';
import { connection } from '@/connection';
import { RuleEditor } from '@/screens/automations/rules/RuleEditor';
import { SceneEditor } from '@/screens/automations/scenes/SceneEditor';
import { CameraEditor } from '@/screens/cameras/editor/CameraEditor';
import { AddHome } from '@/screens/homes/form/AddHome';
import { EditHome } from '@/screens/homes/form/EditHome';
import { CreateBackup } from '@/screens/hubs/backups/CreateBackup';
import { ChangePassword } from '@/screens/settings/account/ChangePassword';
import { UserInfoView } from '@/screens/settings/account/UserInfoView';
import { DeviceDetail } from '@/screens/structure/devices/DeviceDetail';
import { FloorEditor } from '@/screens/structure/floors/FloorEditor';
import { GroupEditor } from '@/screens/structure/groups/GroupEditor';
import { RoomEditor } from '@/screens/structure/rooms/RoomEditor';
import { getListHomeSuccess, selectHome } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import { unsavedScreens } from '@/ui/editing/unsavedChanges';

// Native module that Jest lacks.
jest.mock('@/platform/network/upload', () => ({}));

const home = { id: 95, name: 'Villa', is_admin: 1 as const, hcs: [] };
const floor = { floorid: 1, name: 'Attic' };
const editors: Record<string, ReactElement> = {
  'a new home': <AddHome />,
  'a home': <EditHome home={home} onDoneEdit={() => {}} />,
  'a profile': <UserInfoView />,
  'a password': <ChangePassword />,
  'a backup': <CreateBackup home_id={95} />,
  'a floor': <FloorEditor floor={floor} />,
  'a room': <RoomEditor floor={floor} />,
  'a group': <GroupEditor />,
  'a device': <DeviceDetail device={{ devid: 'lamp', type: 'SWITCH' }} />,
  'a camera': <CameraEditor />,
  'a rule': <RuleEditor />,
  'a scene': <SceneEditor />,
};

test.each(Object.entries(editors))(
  'the app asks before it discards text that was typed for %s',
  async (_, editor) => {
    jest.spyOn(connection, 'getInfoHome').mockResolvedValue({ success: false });
    const store = configureStore(function* () {});
    store.dispatch(getListHomeSuccess([home]));
    store.dispatch(selectHome(home));
    render(
      <NavigationRouteContext value={{ key: 'editor', name: 'editor' }}>{editor}</NavigationRouteContext>,
      withStore(store),
    );
    await act(async () => {});
    expect(unsavedScreens.size).toBe(0);
    fireEvent.changeText(screen.UNSAFE_getAllByType(TextInput)[0], 'New text');
    expect(unsavedScreens.size).toBe(1);
  },
);
