import {
  type DeviceLike,
  getAirConditionerText,
  getSpeedsIrDaikin,
  MODE_DAIKIN,
  SWING_DAIKIN,
} from '@/devices';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';

type OnChoose = (code: number) => void;

/** Returns functions that open a sheet to choose an air conditioner's mode, fan speed or swing. */
export function useAirConditionerChoices(device?: DeviceLike) {
  const { choose, sheet } = useChoiceSheet();
  const openSheet = <Row extends { name: string }>(
    rows: readonly Row[],
    getCode: (row: Row) => number,
    onChoose: OnChoose,
  ) =>
    choose(
      rows.map((row) => ({ title: getAirConditionerText(row.name), onPress: () => onChoose(getCode(row)) })),
    );
  return {
    sheet,
    chooseMode: (onChoose: OnChoose) => openSheet(MODE_DAIKIN, ({ mode }) => mode, onChoose),
    chooseSpeed: (onChoose: OnChoose) => openSheet(getSpeedsIrDaikin(device), ({ speed }) => speed, onChoose),
    chooseSwing: (onChoose: OnChoose) => openSheet(SWING_DAIKIN, ({ swing }) => swing, onChoose),
  };
}
