import { IrAirPresetEditor } from '@/cards/remotes/learned/IrAirPresetEditor';
import { AddTestRemote } from '@/screens/remotes/AddTestRemote';
import { ChooseKind } from '@/screens/remotes/ChooseKind';
import { ChooseManufacturer } from '@/screens/remotes/ChooseManufacturer';
import { LearnedRemote } from '@/screens/remotes/LearnedRemote';
import { LibraryRemote } from '@/screens/remotes/LibraryRemote';
import { NameRemote } from '@/screens/remotes/NameRemote';
import { TryCodeSets } from '@/screens/remotes/TryCodeSets';

/** The screens of infrared remotes, including the steps to add one from the IR code library. */
export const remoteScreens = {
  irDetail: () => LearnedRemote,
  irAirAddDetailCommand: () => IrAirPresetEditor,
  irV2Detail: () => LibraryRemote,
  irV2: () => AddTestRemote,
  irV2ChoseTypeIrControl: () => ChooseKind,
  irV2ChoseManufacturerIrControl: () => ChooseManufacturer,
  irV2TryControl: () => TryCodeSets,
  irV2EditName: () => NameRemote,
};
