import { airConditionerText, type DeviceLike, getSpeedsIrDaikin, MODE_DAIKIN, SWING_DAIKIN } from '@/devices';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';

type OnChoose = (code: number) => void;

/** Sheets for an air conditioner's mode, fan speed and swing. They offer only the speeds that the device has. */
export function useAirConditionerChoices(device?: DeviceLike) {
  const { choose, sheet } = useChoiceSheet();
  const offer = <Row extends { name: string }>(
    rows: readonly Row[],
    codeOf: (row: Row) => number,
    onChoose: OnChoose,
  ) =>
    choose(
      rows.map((row) => ({ title: airConditionerText(row.name), onPress: () => onChoose(codeOf(row)) })),
    );
  return {
    sheet,
    chooseMode: (onChoose: OnChoose) => offer(MODE_DAIKIN, ({ mode }) => mode, onChoose),
    chooseSpeed: (onChoose: OnChoose) => offer(getSpeedsIrDaikin(device), ({ speed }) => speed, onChoose),
    chooseSwing: (onChoose: OnChoose) => offer(SWING_DAIKIN, ({ swing }) => swing, onChoose),
  };
}
