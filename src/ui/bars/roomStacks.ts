/** What the room cards and the tab bar use of a stack of room screens. */
export interface RoomStack {
  navigate(key: string, params?: Record<string, unknown>): void;
  pop(): void;
  popToTop(): void;
}

/** The phone's stack inside the rooms tab, and the tablet's right pane. Each is here while it is mounted. */
export const roomStacks: { stackRoomMobile?: RoomStack; stackRooms?: RoomStack } = {};
