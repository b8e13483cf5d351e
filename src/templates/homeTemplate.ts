import type { RuleRecord } from '@/store/types';

/**
 * A complete configuration for a home. Its records refer to each other by keys that exist only in the template:
 * "floor_1", "room_1" and "group_1". The key of a device is its position among the home's devices, starting at 1.
 */
export interface HomeTemplate {
  template_name: string;
  list_floors: { key: string; name: string }[];
  list_rooms: { key: string; floorid: string; name: string }[];
  group_devices: { key: string; name: string }[];
  list_devices: TemplateDevice[];
  /** Rules, security rules and scenes. Applying the template adds the home's members as recipients of notifications. */
  list_rules: Omit<RuleRecord, 'ruleid'>[];
}

export interface TemplateDevice {
  key: number;
  name: string;
  roomid?: string;
  iconkey?: string;
  groupid?: string;
}
