import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PressArea } from '../press/PressArea';
import { SlideModal } from '../sheets/SlideModal';
import { common } from '../theme';
import { ITEM_HEIGHT, SELECTED_ROW_TOP, WheelPicker } from './WheelPicker';

/**
 * `onConfirm` gets an array with each value at a fixed index, and 0 at all others:
 * - `show`: `[0, hour, 0, minute]`
 * - `show` with `fulltime`: `[hour, 0, minute, 0, second]`
 * - `selectTime`: `[0, 0, fromHour, 0, toHour]`
 */
export interface TimePickerHandle {
  show(time: {
    currentHour: number;
    currentMinute: number;
    /** Only used with `fulltime`. */
    currentSecond?: number;
    onConfirm: (values: number[]) => void;
  }): void;
  /** Opens the picker for the first and the last hour of a range. */
  selectTime(range: { fromHour: number; toHour: number; onConfirm: (values: number[]) => void }): void;
  hide(): void;
}

interface TimePickerProps {
  ref?: Ref<TimePickerHandle>;
  pickerTitleText?: string;
  pickerConfirmBtnText?: string;
  pickerCancelBtnText?: string;
  hourTitle?: string;
  minuteTitle?: string;
  secondTitle?: string;
  fulltime?: boolean;
  tessoTime?: boolean;
  fromTitle?: string;
  toTitle?: string;
}

interface Column {
  title?: string;
  maxValue: number;
  initial: number;
  /** Index of the value in the array for `onConfirm`. */
  valueIndex: number;
}

interface Opening {
  id: number;
  columns: Column[];
  onConfirm: (values: number[]) => void;
}

const palette = common();

/** Sheet with wheels for hours, minutes and seconds. */
export function TimePicker({ ref, ...props }: TimePickerProps) {
  const { fulltime = false, hourTitle, minuteTitle, secondTitle, fromTitle, toTitle } = props;
  const [isOpen, setIsOpen] = useState(false);
  const [opening, setOpening] = useState<Opening>();
  const values = useRef<number[]>([]);

  const open = (columns: Column[], onConfirm: Opening['onConfirm']) => {
    values.current = Array(Math.max(...columns.map(({ valueIndex }) => valueIndex)) + 1).fill(0);
    for (const { valueIndex, initial } of columns) values.current[valueIndex] = initial;
    setOpening((last) => ({ id: (last?.id ?? 0) + 1, columns, onConfirm }));
    setIsOpen(true);
  };
  const hide = () => setIsOpen(false);

  useImperativeHandle(ref, () => ({
    show({ currentHour, currentMinute, currentSecond = 0, onConfirm }) {
      const hour = { title: hourTitle, maxValue: 23, initial: toWholeNumber(currentHour, 23) };
      const minute = { title: minuteTitle, maxValue: 59, initial: toWholeNumber(currentMinute, 59) };
      const second = { title: secondTitle, maxValue: 59, initial: toWholeNumber(currentSecond, 59) };
      open(
        fulltime
          ? [
              { ...hour, valueIndex: 0 },
              { ...minute, valueIndex: 2 },
              { ...second, valueIndex: 4 },
            ]
          : [
              { ...hour, valueIndex: 1 },
              { ...minute, valueIndex: 3 },
            ],
        onConfirm,
      );
    },
    selectTime({ fromHour, toHour, onConfirm }) {
      open(
        [
          { title: fromTitle, maxValue: 23, initial: toWholeNumber(fromHour, 23), valueIndex: 2 },
          { title: toTitle, maxValue: 23, initial: toWholeNumber(toHour, 23), valueIndex: 4 },
        ],
        onConfirm,
      );
    },
    hide,
  }));

  const confirm = () => {
    hide();
    opening?.onConfirm([...values.current]);
  };

  return (
    <SlideModal isOpen={isOpen} from="bottom" label={props.pickerTitleText} onClose={hide}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <PressArea feedback="fade" onPress={hide} style={styles.button}>
            <Text style={styles.buttonText}>{props.pickerCancelBtnText}</Text>
          </PressArea>
          <Text numberOfLines={2} style={styles.title}>
            {props.pickerTitleText}
          </Text>
          <PressArea feedback="fade" onPress={confirm} style={styles.button}>
            <Text style={[styles.buttonText, styles.confirm]}>{props.pickerConfirmBtnText}</Text>
          </PressArea>
        </View>
        <View style={styles.captions}>
          {opening?.columns.map(({ title, valueIndex }) => (
            <Text key={valueIndex} numberOfLines={1} style={styles.caption}>
              {title}
            </Text>
          ))}
        </View>
        <View key={opening?.id} style={styles.wheels}>
          <View style={styles.chosen} />
          {opening?.columns.map(({ valueIndex, ...column }) => (
            <WheelPicker
              key={valueIndex}
              {...column}
              onChange={(value) => {
                values.current[valueIndex] = value;
              }}
            />
          ))}
        </View>
      </View>
    </SlideModal>
  );
}

/** Returns a whole number from 0 to `maxValue`. Some callers pass strings. */
const toWholeNumber = (value: number, maxValue: number) =>
  Math.min(Math.max(Math.trunc(Number(value)) || 0, 0), maxValue);

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxWidth: 420,
    marginTop: 'auto',
    alignSelf: 'center',
    padding: 16,
    borderRadius: 12,
    backgroundColor: palette.BACKGROUND_COLOR_DATE_TIME_PICKER,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: {
    flexShrink: 1,
    textAlign: 'center',
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  button: { minHeight: 40, minWidth: 64, justifyContent: 'center' },
  buttonText: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  confirm: { fontWeight: palette.FONT_WEIGHT_HEADER, textAlign: 'right' },
  captions: { flexDirection: 'row', marginTop: 12 },
  caption: {
    flex: 1,
    textAlign: 'center',
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_SMALL,
  },
  wheels: { flexDirection: 'row' },
  chosen: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: SELECTED_ROW_TOP,
    height: ITEM_HEIGHT,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
});
