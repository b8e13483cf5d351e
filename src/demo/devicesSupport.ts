/*
 * Builds the list of device templates, each a type with its traits. Eight are written out, where
 * the two lights differ in their traits and the two fans in their highest speed. One sensor for
 * each key of SENSOR_FIELDS follows, so a trait added there also becomes a device here.
 */
import { DEVICE_TRAIT, DEVICE_TYPE } from '@/devices';
import type { Trait } from '@/store/types';
import { main, SENSOR_FIELDS, secondary } from './demoTraits';

const { OnOff, Brightness, ColorSpectrum, Speed, OpenClose, StartStop, Level } = DEVICE_TRAIT;
/**
 * The cooker limits Temperature to 0 to 1000, whereas the sensor with the same trait has no range.
 */
const { TemperatureControl, Temperature, LockUnlock } = DEVICE_TRAIT;

/** The devices that join a hub in demo mode. */
export const DEVICES_SUPPORT: { type: string; traits: Trait[] }[] = [
  { type: DEVICE_TYPE.SWITCH, traits: [main(OnOff)] },
  { type: DEVICE_TYPE.LIGHT, traits: [secondary(OnOff), main(Brightness, 0, 100)] },
  { type: DEVICE_TYPE.LIGHT, traits: [secondary(OnOff), secondary(Brightness, 0, 100), main(ColorSpectrum)] },
  { type: DEVICE_TYPE.FAN, traits: [secondary(OnOff), main(Speed, 0, 4)] },
  { type: DEVICE_TYPE.FAN, traits: [secondary(OnOff), main(Speed, 0, 5)] },
  { type: DEVICE_TYPE.CURTAIN, traits: [secondary(OpenClose), secondary(StartStop), main(Level, 0, 100)] },
  {
    type: DEVICE_TYPE.COOKER,
    traits: [main(OnOff), secondary(TemperatureControl, 1, 9), secondary(Temperature, 0, 1000)],
  },
  { type: DEVICE_TYPE.DOORLOCK, traits: [main(LockUnlock)] },
  ...Object.keys(SENSOR_FIELDS).map((trait) => ({ type: DEVICE_TYPE.SENSOR, traits: [main(trait)] })),
];
