import { TEMPLATES } from '.';

const count = <Item>(items: Item[], test: (item: Item) => boolean) => items.filter(test).length;

// Number of rooms, groups, devices, devices without a room, and rules of the types 0, 1 and 2.
test.each([
  ['Template A1', 6, 3, 25, 3, 2, 1, 1],
  ['Template A2', 6, 3, 25, 3, 2, 1, 1],
  ['Template A3', 5, 2, 23, 2, 2, 1, 1],
  ['Template A4', 6, 3, 23, 3, 1, 1, 1],
  ['Template A5', 5, 3, 23, 2, 2, 1, 1],
  ['Template A6', 5, 2, 23, 2, 2, 1, 1],
  ['Template A7', 5, 2, 23, 2, 2, 1, 1],
  ['Template A8', 5, 2, 23, 2, 2, 1, 1],
  ['Template A9', 6, 3, 23, 3, 2, 1, 1],
  ['Template A10 A14', 5, 2, 24, 2, 2, 1, 1],
  ['Template A11', 5, 2, 22, 2, 1, 1, 1],
  ['Template A12', 6, 3, 23, 3, 2, 1, 1],
  ['Template 12A', 4, 2, 18, 2, 1, 1, 1],
  ['Template A15-A16', 6, 3, 23, 3, 2, 1, 1],
  ['Template A17', 5, 2, 24, 2, 2, 1, 1],
  ['Template A18', 6, 3, 23, 3, 2, 1, 1],
])('%s is complete, and all its references are valid', (name, ...numbers) => {
  const template = TEMPLATES.find(({ template_name }) => template_name === name);
  if (!template) throw new Error(`No template is named ${name}`);
  const { list_rooms, group_devices, list_devices, list_rules } = template;
  const rulesOf = (type: number) => count(list_rules, (rule) => rule.type === type);
  expect([
    list_rooms.length,
    group_devices.length,
    list_devices.length,
    count(list_devices, ({ roomid }) => !roomid),
    rulesOf(0),
    rulesOf(1),
    rulesOf(2),
  ]).toEqual(numbers);

  const rooms = new Map(list_rooms.map((room) => [room.key, room.name]));
  expect(list_devices.every(({ roomid }) => !roomid || rooms.has(roomid))).toBe(true);
  const switches = list_devices.slice(0, -5);
  expect(switches.every(({ iconkey }) => iconkey)).toBe(true);
  const used = list_rules.flatMap((rule) => [...(rule.in?.devices ?? []), ...(rule.out?.devices ?? [])]);
  expect(used.every(({ devid }) => list_devices.some(({ key }) => key === devid))).toBe(true);

  for (const group of group_devices) {
    const members = list_devices.filter(({ groupid }) => groupid === group.key);
    if (name === 'Template A5' && group.key === 'group_3') expect(members).toEqual([]);
    else {
      expect(members).toHaveLength(2);
      // The bedroom's light is in the room that the group is named after.
      const place = group.name.split(' ').at(-1)?.toLowerCase();
      expect(rooms.get(members[0].roomid ?? '')?.toLowerCase()).toBe(`phòng ngủ ${place}`);
      expect(members[1].roomid).toBeUndefined();
    }
  }
});
