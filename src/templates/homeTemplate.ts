import type { RuleRecord } from '@/store/types';

/**
 * A whole configuration for a home. Its parts name each other by keys of their own: "floor_1", "room_1", "group_1",
 * and devices by their place among the home's devices, from 1.
 */
export interface HomeTemplate {
  template_name: string;
  list_floors: { key: string; name: string }[];
  list_rooms: { key: string; floorid: string; name: string }[];
  group_devices: { key: string; name: string }[];
  list_devices: TemplateDevice[];
  /** Rules, security rules and scenes. A notification gets its recipients from the home. */
  list_rules: Omit<RuleRecord, 'ruleid'>[];
}

export interface TemplateDevice {
  key: number;
  name: string;
  roomid?: string;
  iconkey?: string;
  groupid?: string;
}
