import type { TemplateName } from './templateNames';

export const MASTER_BEDROOM_SWITCH = 'Đảo chiều phòng ngủ master';
export const BEDROOM_1_SWITCH = 'Đảo chiều phòng ngủ 1';
export const BEDROOM_2_SWITCH = 'Đảo chiều phòng ngủ 2';

/** The differences between the templates, which are all flats on one floor. */
export interface Plan {
  /** The rooms with their devices, except for the door sensor. Installers add the devices in this order. */
  rooms: [name: string, devices: string][];
  groups: string[];
  /** The light that turns on when the door opens, as its position among all devices, starting at 1. */
  light: number;
  /** Whether the light turns off again after the door has closed. */
  turnsLightOff?: boolean;
  /** The period in which opening the door triggers the security rule. */
  securityPeriod: [string, string];
  /**
   * The devices that the scene for leaving home turns off. With `[12, 20]`, devices 1 to 12 turn off at once, and
   * devices 13 to 20 a little later.
   */
  leavingBatches: [number, number];
}

export const plans: Record<TemplateName, Plan> = {
  'Template A1': {
    rooms: [
      ['Phòng Khách', 'Downlight, Đèn Sảnh, Đèn Chùm 1, Đèn Hành Lang, Đèn Chùm 2, Đèn Hắt Trần'],
      ['Phòng Bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
      ['Phòng ngủ 2', 'Đèn Trần, DC PN2'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 2,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [10, 19],
  },
  'Template A2': {
    rooms: [
      ['Phòng khách', 'Đèn Sảnh, Downlight, Đèn Chùm, Đèn Hắt Trần, Đèn Hành Lang'],
      ['Phòng bếp', 'Đèn Downlight, Đèn Hắt Bếp, Đèn Chùm'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 2', 'Đèn Trần, DC PN2'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 1,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [9, 19],
  },
  'Template A3': {
    rooms: [
      ['Phòng khách', 'Đèn Sảnh, Đèn Chùm, Downlight, Đèn Hắt Trần, Đèn Hành Lang'],
      ['Phòng bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ master', 'Đèn Trần 1, DC Pmaster, Đèn Trần 2, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH],
    light: 1,
    securityPeriod: ['23:00', '05:00'],
    leavingBatches: [9, 17],
  },
  'Template A4': {
    rooms: [
      ['Phòng khách', 'Đèn Sảnh, Đèn Chùm, Downlight, Đèn Hắt Trần'],
      ['Phòng bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 2', 'Đèn Trần, DC PN2'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 1,
    turnsLightOff: false,
    securityPeriod: ['00:00', '05:00'],
    leavingBatches: [8, 17],
  },
  'Template A5': {
    rooms: [
      ['Phòng Khách', 'Downlight, Đèn Sảnh, Đèn Chùm, Đèn Hành Lang, Đèn Hắt Trần'],
      ['Phòng Bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1, Downlight'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 2,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [9, 18],
  },
  'Template A6': {
    rooms: [
      ['Phòng Khách', 'Đèn Sảnh, Downlight 1, Downlight 2, Đèn Chùm, Đèn Hắt Trần'],
      ['Phòng Bếp', 'Đèn Downlight, Đèn Hắt Bếp, Quạt Hút'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH],
    light: 1,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [10, 17],
  },
  'Template A7': {
    rooms: [
      ['Phòng Khách', 'Đèn Hành Lang, Đèn Sảnh, Đèn Chùm 1, Đèn Chùm 2, Downlight'],
      ['Phòng Bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Downlight, Đèn Trần, DC Pmaster, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Downlight, Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH],
    light: 2,
    securityPeriod: ['22:00', '05:00'],
    leavingBatches: [8, 17],
  },
  'Template A8': {
    rooms: [
      ['Phòng Khách', 'Downlight, Đèn Hắt Trần, Đèn Sảnh, Đèn Chùm'],
      ['Phòng Bếp', 'Đèn Downlight 1, Đèn Downlight 2, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Đèn Trần, DC Pmaster, Đèn Hắt Trần, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH],
    light: 3,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [9, 17],
  },
  'Template A9': {
    rooms: [
      ['Phòng Khách', 'Đèn Sảnh, Downlight, Đèn Chùm, Đèn Hành Lang'],
      ['Phòng Bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
      ['Phòng ngủ 2', 'Đèn Trần, DC PN2'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 1,
    securityPeriod: ['00:00', '05:30'],
    leavingBatches: [8, 17],
  },
  'Template A10 A14': {
    rooms: [
      ['Phòng khách', 'Đèn Sảnh, Đèn Chùm 1, Đèn Chùm 2, Downlight, Đèn Hắt Trần, Đèn Hành Lang'],
      ['Phòng bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Downlight, Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH],
    light: 1,
    securityPeriod: ['23:30', '05:30'],
    leavingBatches: [10, 18],
  },
  'Template A11': {
    rooms: [
      ['Phòng khách', 'Đèn Sảnh, Đèn Chùm, Downlight, Đèn Hắt Trần'],
      ['Phòng bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1, Downlight'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH],
    light: 1,
    turnsLightOff: false,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [8, 17],
  },
  'Template A12': {
    rooms: [
      ['Phòng khách', 'Downlight, Đèn Sảnh, Đèn Hành Lang, Đèn Chùm'],
      ['Phòng bếp', 'Đèn Hắt Bếp, Đèn Downlight'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ master', 'Đèn Trần, DC Pmaster, Downlight, Bình Nóng Lạnh, Quạt Hút'],
      ['Phòng ngủ 2', 'Đèn Trần, DC PN2'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 2,
    securityPeriod: ['00:00', '05:00'],
    leavingBatches: [8, 17],
  },
  'Template 12A': {
    rooms: [
      ['Phòng khách, bếp', 'Đèn Sảnh, Downlight, Đèn Chùm, Đèn Hắt Bếp'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút'],
    ],
    groups: [BEDROOM_1_SWITCH, MASTER_BEDROOM_SWITCH],
    light: 1,
    turnsLightOff: false,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [5, 13],
  },
  'Template A15-A16': {
    rooms: [
      ['Phòng Khách', 'Đèn Hắt Trần, Đèn Chùm, Đèn Sảnh, Downlight'],
      ['Phòng Bếp', 'Đèn Downlight, Đèn Hắt Bếp'],
      ['Phòng vệ sinh chung', 'Downlight, Bình Nóng Lạnh, Quạt Hút'],
      ['Phòng ngủ Master', 'Đèn Trần, DC Pmaster, Downlight, Bình Nóng Lạnh, Quạt Hút'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
      ['Phòng ngủ 2', 'Đèn Trần, DC PN2'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 3,
    securityPeriod: ['23:00', '06:00'],
    leavingBatches: [7, 17],
  },
  'Template A17': {
    rooms: [
      ['Phòng Khách', 'Đèn Sảnh, Downlight, Đèn Hắt Trần 1, Đèn Hắt Trần 2, Đèn Chùm, Đèn Hành Lang'],
      ['Phòng Bếp', 'Đèn Downlight, Đèn Hắt Bếp, Quạt Hút'],
      ['Phòng vệ sinh chung', 'Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Đèn Trần, DC Pmaster, Downlight, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH],
    light: 1,
    securityPeriod: ['00:00', '06:00'],
    leavingBatches: [11, 18],
  },
  'Template A18': {
    rooms: [
      ['Phòng Khách', 'Đèn Sảnh, Đèn Hắt Trần, Đèn Chùm, Downlight'],
      ['Phòng Bếp', 'Đèn Hắt Bếp, Đèn Downlight'],
      ['Phòng vệ sinh chung', 'Quạt Hút, Downlight, Bình Nóng Lạnh'],
      ['Phòng ngủ Master', 'Downlight, Đèn Trần, DC Pmaster, Quạt Hút, Bình Nóng Lạnh'],
      ['Phòng ngủ 2', 'Đèn Trần, DC PN2'],
      ['Phòng ngủ 1', 'Đèn Trần, DC PN1'],
    ],
    groups: [MASTER_BEDROOM_SWITCH, BEDROOM_1_SWITCH, BEDROOM_2_SWITCH],
    light: 1,
    securityPeriod: ['22:30', '05:30'],
    leavingBatches: [9, 17],
  },
};
