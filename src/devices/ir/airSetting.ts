/** The complete setting of an air conditioner from the code library. Each frame sends all of it. */
export interface AirSetting {
  temp: number;
  /** 0 auto, 2 dry, 3 cool, 4 heat, 6 fan. */
  mode: number;
  /** 3 low, 5 mid, 7 high, 10 auto. */
  fan: number;
  /** 0 off, 1 auto. */
  swing: number;
  /** 0 off. Other values mean on and name the button pressed: 1 on, 2 mode, 3 temperature, 4 fan, 5 swing. */
  power: number;
}

export const DEFAULT_AIR_SETTING: AirSetting = { temp: 24, mode: 3, fan: 10, swing: 0, power: 0 };

const MODES = [0, 2, 3, 4, 6];
const FANS = [3, 5, 7, 10];
const [COLDEST, WARMEST] = [18, 30];

const after = (steps: number[], value: number) => steps[(steps.indexOf(value) + 1) % steps.length];

/** A function for each button, which returns the setting after the button was pressed. */
export const airKeys = {
  on_off: (air: AirSetting) => ({ ...air, power: air.power === 0 ? 1 : 0 }),
  mode: (air: AirSetting) => ({ ...air, power: 2, mode: after(MODES, air.mode) }),
  temp_up: (air: AirSetting) => ({ ...air, power: 3, temp: air.temp < WARMEST ? air.temp + 1 : COLDEST }),
  temp_down: (air: AirSetting) => ({ ...air, power: 3, temp: air.temp > COLDEST ? air.temp - 1 : WARMEST }),
  fan: (air: AirSetting) => ({ ...air, power: 4, fan: after(FANS, air.fan) }),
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
