import { CONDITION_DEVICE } from '@/devices';
import type { InputCondition } from '@/store/automations/ruleForm';
import type { States } from '@/store/types';
import { ruleStrings } from '@/strings';
import { ChoiceRow, Row, RowGroup, RowLabel } from '@/ui';
import { ValueSlider } from '@/ui/sliders';
import { ConditionRows } from './ConditionRows';

interface DaikinRuleInputProps {
  device: InputCondition & { cond: number };
  onChange: (fields: { states?: States; cond?: number }) => void;
}

const DEFAULT_TEMPERATURE = 24;
const toSwitchStates = (on: boolean): States => ({ OnOff: { on } });
const toTemperatureStates = (temperature: number): States => ({ Temperature: { temperature } });

/** Edits a condition for an air conditioner, which compares either its switch or its measured temperature. */
export function DaikinRuleInput({ device: { states, cond }, onChange }: DaikinRuleInputProps) {
  const isSwitch = !!states?.OnOff;
  const isOn = !!states?.OnOff?.on;
  const temperature = Number(states?.Temperature?.temperature ?? DEFAULT_TEMPERATURE);
  const temperatureText = `${temperature}˚C`;
  return (
    <>
      <RowGroup>
        <Row
          leftTitle={ruleStrings.typeSelectDaikinInRule}
          rightTitle={isSwitch ? ruleStrings.onOff : ruleStrings.temp}
        />
        <ChoiceRow
          leftTitle={ruleStrings.onOff}
          isActive={isSwitch}
          onPress={() =>
            !isSwitch && onChange({ states: toSwitchStates(false), cond: CONDITION_DEVICE.EQUAL })
          }
        />
        <ChoiceRow
          leftTitle={ruleStrings.temp}
          isActive={!isSwitch}
          onPress={() => isSwitch && onChange({ states: toTemperatureStates(DEFAULT_TEMPERATURE) })}
        />
      </RowGroup>
      <RowLabel leftTitle={ruleStrings.statusOfDevice} />
      {isSwitch ? (
        <RowGroup>
          {[true, false].map((on) => (
            <ChoiceRow
              key={String(on)}
              leftTitle={on ? ruleStrings.on : ruleStrings.off}
              isActive={on === isOn}
              onPress={() => onChange({ states: toSwitchStates(on) })}
            />
          ))}
        </RowGroup>
      ) : (
        <>
          <RowGroup>
            <Row leftTitle={ruleStrings.temp} rightTitle={temperatureText} />
          </RowGroup>
          <ValueSlider
            label={ruleStrings.temp}
            value={temperature}
            valueText={temperatureText}
            onValueChange={(value) => onChange({ states: toTemperatureStates(value) })}
          />
        </>
      )}
      <ConditionRows cond={cond} onChange={isSwitch ? undefined : (changed) => onChange({ cond: changed })} />
    </>
  );
}
