/** The rooms of the demo home and their devices. */

/** Kind, initial state and, for a switch, the icon of the appliance that it switches. */
type Device = [kind: string, state: unknown, iconkey?: string];

/** The switches must come first, because `createDevice` puts every six of them on one panel by their position. */
export const DEVICES = {
  'Garage Gate': ['switch', false, 'ic-zw-gate'],
  'Workbench Outlet': ['switch', false, 'ic-zw-power-strip'],
  'Overhead Light': ['switch', false, 'ic-zw-overhead-light'],
  'Fluorescent Light': ['switch', false, 'ic-zw-fluorescent'],
  'Garden Light': ['switch', true, 'ic-zw-light-pole'],
  'Garden Irrigation': ['switch', false, 'ic-zw-power-strip'],
  Chandelier: ['switch', true, 'ic-zw-chandelier'],
  TV: ['switch', true, 'ic-zw-tv'],
  Downlight: ['switch', true, 'ic-zw-down-light'],
  'Decorative Light': ['switch', true, 'ic-zw-decorative-light'],
  'Wall Light': ['switch', false, 'ic-zw-wall-light'],
  Outlet: ['switch', true, 'ic-zw-power-strip'],
  'Coffee Machine': ['switch', false, 'ic-zw-power-strip'],
  'Cooker Hood': ['switch', false, 'ic-zw-ventilator'],
  'Drop Light': ['switch', true, 'ic-zw-drop-light'],
  'LED Strip': ['switch', true, 'ic-zw-led'],
  'Light Bulb': ['switch', false, 'ic-zw-light-bulb'],
  'Pool Pump': ['switch', true, 'ic-zw-power-strip'],
  'Water Heater': ['switch', true, 'ic-zw-water-heater'],
  'Heating Lamp': ['switch', false, 'ic-zw-heating-lamp'],
  Ventilator: ['switch', true, 'ic-zw-ventilator'],
  'Compact Lamp': ['switch', false, 'ic-zw-compact'],
  'Night Light': ['switch', true, 'ic-zw-night-light'],
  'Desk Lamp': ['switch', true, 'ic-zw-light-bulb'],
  Projector: ['switch', false, 'ic-zw-tv'],
  Amplifier: ['switch', true, 'ic-zw-speaker'],
  'Porch Lantern': ['switch', true, 'ic-zw-church-lamp'],

  'Ceiling Light': ['dimmer', 60],
  'Bedside Light': ['dimmer', 26],
  'Reading Light': ['dimmer', 50],
  'Work Light': ['dimmer', 90],
  'Mood Light': ['colour light', 'FF:FF:00'],
  'Party Light': ['colour light', '00:00:FF'],
  'Ceiling Fan': ['fan', 2],
  'Desk Fan': ['fan', 1],
  'Bedroom Fan': ['fan', 1],
  'Tower Fan': ['fan', 3],
  'Balcony Fan': ['fan', 2],
  Curtains: ['curtain', 20],
  Blinds: ['curtain', 100],
  'Front Door': ['door lock', true],
  Humidity: ['Humidity', 86.8],
  Daylight: ['Luminance', 100],
  Temperature: ['Temperature', 24.5],
  'Doorbell Battery': ['Battery', 100],
  'Side Door': ['ContactAlarm', true],
  'Motion Sensor': ['PirAlarm', true],
  'CO Detector': ['COAlarm', true],
  'Smoke Detector': ['SmokeAlarm', false],
  'Leak Detector': ['WaterAlarm', false],
  'Gas Detector': ['GasAlarm', false],
  'Glass Break Sensor': ['ShockAlarm', false],
  'Induction Cooker': ['cooker', 1],
} satisfies Record<string, Device>;

export type DeviceName = keyof typeof DEVICES;

/** A device may be in several rooms and have a different name in each. */
type RoomDevice = DeviceName | [device: DeviceName, name: string];

interface Room {
  name: string;
  /** 1 is the ground floor. */
  floor: 1 | 2 | 3;
  /** The devices that are the demo user's favourites. They come first in the room. */
  favourites?: DeviceName[];
  devices?: RoomDevice[];
}

export const ROOMS: Room[] = [
  {
    name: 'Garage',
    floor: 1,
    favourites: ['Garage Gate'],
    devices: ['Workbench Outlet', 'Overhead Light', 'Fluorescent Light'],
  },
  {
    name: 'Foyer',
    floor: 1,
    favourites: ['Front Door'],
    devices: ['Downlight', 'Decorative Light', 'Wall Light'],
  },
  { name: 'Office', floor: 1, devices: ['Downlight', 'Outlet', 'Work Light', 'Desk Fan'] },
  {
    name: 'Living Room',
    floor: 1,
    favourites: ['Chandelier', 'TV', 'Ceiling Light', 'Mood Light', 'Ceiling Fan', 'Curtains'],
    devices: ['Downlight', 'Drop Light', 'Outlet'],
  },
  {
    name: 'Kitchen',
    floor: 1,
    favourites: ['Coffee Machine', 'Induction Cooker'],
    devices: [
      'Downlight',
      ['Drop Light', 'Dining Table Light'],
      ['LED Strip', 'Worktop Light'],
      'Cooker Hood',
      'Smoke Detector',
      'Gas Detector',
    ],
  },
  { name: 'Pantry', floor: 1, devices: ['Light Bulb', 'Fluorescent Light', 'Ventilator'] },
  {
    name: 'Guest Bath',
    floor: 1,
    devices: [['Wall Light', 'Mirror Light'], 'Compact Lamp', 'Ventilator', 'Water Heater'],
  },
  { name: 'Library', floor: 1, devices: ['Downlight', 'Decorative Light', 'Reading Light'] },
  { name: 'Porch', floor: 1, favourites: ['Garden Light', 'Porch Lantern'], devices: ['Garden Irrigation'] },
  {
    name: 'Lounge',
    floor: 1,
    devices: ['Downlight', 'Decorative Light', 'Ceiling Light', 'Ceiling Fan'],
  },
  {
    name: 'Pool Room',
    floor: 1,
    favourites: ['Pool Pump'],
    devices: ['Drop Light', 'Fluorescent Light', 'Party Light'],
  },
  { name: 'Storage', floor: 1, devices: ['Overhead Light', 'Outlet', 'Ventilator'] },
  { name: 'Tree House', floor: 1, devices: ['Light Bulb', 'Compact Lamp', 'Party Light'] },
  {
    name: 'Movie Room',
    floor: 1,
    favourites: ['Projector'],
    devices: [
      'Amplifier',
      'Downlight',
      ['LED Strip', 'Screen Backlight'],
      ['Reading Light', 'Aisle Light'],
      'Mood Light',
      'Curtains',
    ],
  },
  {
    name: 'Master Bath',
    floor: 1,
    favourites: ['Water Heater'],
    devices: [['Wall Light', 'Mirror Light'], 'Compact Lamp', 'Heating Lamp', 'Ventilator', 'Leak Detector'],
  },
  {
    name: 'Study',
    floor: 1,
    favourites: ['Desk Lamp'],
    devices: ['Downlight', 'Outlet', 'Work Light', 'Desk Fan'],
  },
  {
    name: 'Master Bedroom',
    floor: 2,
    favourites: ['Bedside Light', 'Bedroom Fan'],
    devices: ['Downlight', 'Night Light', 'Blinds'],
  },
  { name: "Emma's Bedroom", floor: 2, devices: ['Downlight', 'Night Light', 'Bedside Light'] },
  { name: "Oliver's Bedroom", floor: 2, devices: ['Downlight', 'Night Light', 'Tower Fan', 'Blinds'] },
  { name: 'Balcony Room', floor: 2, devices: ['LED Strip', 'Party Light'] },
  { name: 'Upstairs Bath', floor: 2 },
  { name: 'Game Room', floor: 2 },
  { name: 'Laundry', floor: 2 },
  { name: 'Stairs', floor: 2 },
  { name: 'Attic', floor: 3, devices: ['Light Bulb', 'Overhead Light'] },
  { name: 'Break Room', floor: 2 },
  { name: 'Server Room', floor: 2 },
];

/** The devices that follow the speakers in the demo home's list of devices. */
export const LATER_DEVICES: [room: string, device: DeviceName][] = [
  ['Foyer', 'Motion Sensor'],
  ['Foyer', 'Doorbell Battery'],
  ['Foyer', 'Glass Break Sensor'],
  ['Garage', 'Side Door'],
  ['Garage', 'CO Detector'],
  ['Balcony Room', 'Balcony Fan'],
  ['Balcony Room', 'Temperature'],
  ['Balcony Room', 'Humidity'],
  ['Balcony Room', 'Daylight'],
];
