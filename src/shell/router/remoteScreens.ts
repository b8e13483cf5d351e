import { lazyScreen } from './lazyScreen';

/** Infrared remotes, and the way to a new one out of the library of codes. */
export const remoteScreens = {
  irDetail: lazyScreen(() =>
    import('@/screens/remotes/LearnedRemote').then(({ LearnedRemote }) => LearnedRemote),
  ),
  irAirAddDetailCommand: lazyScreen(() =>
    import('@/devices/cards/remotes/learned/IrAirPresetEditor').then(
      ({ IrAirPresetEditor }) => IrAirPresetEditor,
    ),
  ),
  irV2Detail: lazyScreen(() =>
    import('@/screens/remotes/LibraryRemote').then(({ LibraryRemote }) => LibraryRemote),
  ),
  irV2: lazyScreen(() => import('@/screens/remotes/TestBlaster').then(({ TestBlaster }) => TestBlaster)),
  irV2ChoseTypeIrControl: lazyScreen(() =>
    import('@/screens/remotes/ChooseKind').then(({ ChooseKind }) => ChooseKind),
  ),
  irV2ChoseManufacturerIrControl: lazyScreen(() =>
    import('@/screens/remotes/ChooseManufacturer').then(({ ChooseManufacturer }) => ChooseManufacturer),
  ),
  irV2TryControl: lazyScreen(() =>
    import('@/screens/remotes/TryCodeSets').then(({ TryCodeSets }) => TryCodeSets),
  ),
  irV2EditName: lazyScreen(() => import('@/screens/remotes/NameRemote').then(({ NameRemote }) => NameRemote)),
};
