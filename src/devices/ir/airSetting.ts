/** Air-conditioner setting that a remote from the IR code library sends. Each IR frame contains all fields. */
export interface AirSetting {
  temp: number;
  /** 0 auto, 2 dry, 3 cool, 4 heat, 6 fan. */
  mode: number;
  /** 3 low, 5 mid, 7 high, 10 auto. */
  fan: number;
  /** 0 off, 1 auto. */
  swing: number;
  /** 0 is off. Any other value is on, and identifies the last button: 1 on, 2 mode, 3 temperature, 4 fan, 5 swing. */
  power: number;
}

export const DEFAULT_AIR_SETTING: AirSetting = { temp: 24, mode: 3, fan: 10, swing: 0, power: 0 };

const MODES = [0, 2, 3, 4, 6];
const FANS = [3, 5, 7, 10];
const [MIN_TEMPERATURE, MAX_TEMPERATURE] = [18, 30];

const getNextValue = (values: number[], value: number) => values[(values.indexOf(value) + 1) % values.length];

/** A function for each button, which returns the setting after the button was pressed. */
export const airKeys = {
  on_off: (air: AirSetting) => ({ ...air, power: air.power === 0 ? 1 : 0 }),
  mode: (air: AirSetting) => ({ ...air, power: 2, mode: getNextValue(MODES, air.mode) }),
  temp_up: (air: AirSetting) => ({
    ...air,
    power: 3,
    temp: air.temp < MAX_TEMPERATURE ? air.temp + 1 : MIN_TEMPERATURE,
  }),
  temp_down: (air: AirSetting) => ({
    ...air,
    power: 3,
    temp: air.temp > MIN_TEMPERATURE ? air.temp - 1 : MAX_TEMPERATURE,
  }),
  fan: (air: AirSetting) => ({ ...air, power: 4, fan: getNextValue(FANS, air.fan) }),
  swing: (air: AirSetting) => ({ ...air, power: 5, swing: air.swing === 1 ? 0 : 1 }),
};

export type AirKey = keyof typeof airKeys;

/** Whether two settings look the same to the user, regardless of the buttons pressed. */
export const isSameAirSetting = (a: AirSetting, b: AirSetting): boolean =>
  a.temp === b.temp &&
  a.mode === b.mode &&
  a.fan === b.fan &&
  a.swing === b.swing &&
  (a.power === 0) === (b.power === 0);
