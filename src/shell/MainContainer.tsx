import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { autoLogin } from '@/store/actions/authActions';
import { refreshListHome } from '@/store/actions/homeActions';
import { Alert, Loading } from '@/ui';
import { type Overlays, overlays } from './overlays';
import { PhoneRouter } from './router/PhoneRouter';

/** Keeps the mounted component under its name for the whole app. */
const publish =
  <Name extends keyof Overlays>(name: Name) =>
  (handle: Overlays[Name] | null) => {
    overlays[name] = handle ?? undefined;
  };

/** The screens and, above them, everything that shows over any screen. It draws once. */
export const MainContainer = memo(function MainContainer() {
  const dispatch = useDispatch();
  return (
    <View style={styles.full}>
      <PhoneRouter
        autoLogin={() => dispatch(autoLogin(undefined))}
        refreshListHome={() => dispatch(refreshListHome(undefined))}
      />
      <Alert ref={publish('LearnIr')} />
      <Alert ref={publish('TessoAlert')} useModal={false} />
      <Alert ref={publish('AddNewDevice')} />
      <Alert ref={publish('customAlert')} />
      <Loading ref={publish('customLoading')} loadingRef />
    </View>
  );
});

const styles = StyleSheet.create({ full: { flex: 1 } });
