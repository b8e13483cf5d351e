import { DEVICE_TRAIT, DEVICE_TYPE } from '@/devices';
import type { Trait } from '@/store/types';
import { also, main, SENSOR_FIELDS } from './demoTraits';

const { OnOff, Brightness, ColorSpectrum, Speed, OpenClose, StartStop, Level } = DEVICE_TRAIT;
const { TemperatureControl, Temperature, LockUnlock } = DEVICE_TRAIT;

/** The devices that join a hub in demo mode. */
export const DEVICES_SUPPORT: { type: string; traits: Trait[] }[] = [
  { type: DEVICE_TYPE.SWITCH, traits: [main(OnOff)] },
  { type: DEVICE_TYPE.LIGHT, traits: [also(OnOff), main(Brightness, 0, 100)] },
  { type: DEVICE_TYPE.LIGHT, traits: [also(OnOff), also(Brightness, 0, 100), main(ColorSpectrum)] },
  { type: DEVICE_TYPE.FAN, traits: [also(OnOff), main(Speed, 0, 4)] },
  { type: DEVICE_TYPE.FAN, traits: [also(OnOff), main(Speed, 0, 5)] },
  { type: DEVICE_TYPE.CURTAIN, traits: [also(OpenClose), also(StartStop), main(Level, 0, 100)] },
  {
    type: DEVICE_TYPE.COOKER,
    traits: [main(OnOff), also(TemperatureControl, 1, 9), also(Temperature, 0, 1000)],
  },
  { type: DEVICE_TYPE.DOORLOCK, traits: [main(LockUnlock)] },
  ...Object.keys(SENSOR_FIELDS).map((trait) => ({ type: DEVICE_TYPE.SENSOR, traits: [main(trait)] })),
];
