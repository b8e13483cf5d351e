import { Animated } from 'react-native';
import { nativeDriver } from '../motion/animation';
import type { Point } from './useSnapDrag';

interface Cell {
  width: number;
  height: number;
  columns: number;
}

const MOVE_ASIDE = { duration: 160, useNativeDriver: nativeDriver };

/**
 * Positions of cells in rows, which make room for the cell that is dragged among them. Each cell has an animated
 * position, so that nothing re-renders while they move.
 */
export class SortableLayout {
  private readonly places = new Map<string, Animated.ValueXY>();
  private order: readonly string[] = [];
  private cell: Cell = { width: 0, height: 0, columns: 1 };
  private held?: { key: string; from: number; start: Point };

  get heldKey(): string | undefined {
    return this.held?.key;
  }

  /** Whether the cells already have this order and size, or are moving there. */
  isAt(order: readonly string[], cell: Cell): boolean {
    const isSameCell = (Object.keys(cell) as (keyof Cell)[]).every((side) => cell[side] === this.cell[side]);
    return isSameCell && order.join('\n') === this.order.join('\n');
  }

  /** Puts every cell in its place without an animation. */
  set(order: readonly string[], cell: Cell): void {
    this.order = order;
    this.cell = cell;
    this.held = undefined;
    this.forget();
    order.forEach((key, index) => {
      const place = this.placeOf(key);
      place.stopAnimation();
      place.setValue(this.slot(index));
    });
  }

  /** Applies changes to the list while a cell is held. If that cell was moved, it stays behind the same neighbour. */
  regroup(order: readonly string[]): void {
    if (!this.held) return;
    const { key, from } = this.held;
    const before = this.order;
    this.held.from = order.indexOf(key);
    if (before[from] === key) this.order = order;
    else {
      const others = order.filter((other) => other !== key);
      const neighbour = before.slice(0, before.indexOf(key)).findLast((other) => others.includes(other));
      others.splice(neighbour === undefined ? 0 : others.indexOf(neighbour) + 1, 0, key);
      this.order = others;
    }
    this.forget();
    this.order.forEach((other, index) => {
      if (!before.includes(other)) this.placeOf(other).setValue(this.slot(index));
      else if (other !== key) this.settle(other);
    });
  }

  placeOf(key: string): Animated.ValueXY {
    const place = this.places.get(key) ?? new Animated.ValueXY();
    this.places.set(key, place);
    return place;
  }

  pickUp(key: string): void {
    const from = this.order.indexOf(key);
    this.held = { key, from, start: this.slot(from) };
    this.placeOf(key).stopAnimation();
  }

  /** Moves the held cell by the finger's offset since the drag began. */
  drag(x: number, y: number): void {
    if (!this.held) return;
    const { key, start } = this.held;
    const { width, height, columns } = this.cell;
    this.placeOf(key).setValue({ x: columns > 1 ? start.x + x : start.x, y: start.y + y });
    const column = columns > 1 ? clamp(Math.round((start.x + x) / width), columns - 1) : 0;
    const row = clamp(Math.round((start.y + y) / height), Math.ceil(this.order.length / columns) - 1);
    this.move(key, row * columns + column);
  }

  /** Releases the held cell. Returns the order and whether it has changed. */
  drop(): { order: readonly string[]; hasMoved: boolean } | undefined {
    if (!this.held) return undefined;
    const { key, from } = this.held;
    this.held = undefined;
    this.settle(key);
    return { order: this.order, hasMoved: this.order[from] !== key };
  }

  /** Moves a cell by a number of places, but not beyond the ends of the list. */
  shift(key: string, by: number): { order: readonly string[]; hasMoved: boolean } {
    const hasMoved = this.move(key, this.order.indexOf(key) + by);
    this.settle(key);
    return { order: this.order, hasMoved };
  }

  private forget(): void {
    for (const key of this.places.keys()) if (!this.order.includes(key)) this.places.delete(key);
  }

  private move(key: string, wanted: number): boolean {
    const before = this.order;
    const from = before.indexOf(key);
    const to = clamp(wanted, before.length - 1);
    if (from === to) return false;
    const order = before.filter((other) => other !== key);
    order.splice(to, 0, key);
    this.order = order;
    for (let index = Math.min(from, to); index <= Math.max(from, to); index++) {
      if (order[index] !== key) this.settle(order[index]);
    }
    return true;
  }

  private settle(key: string): void {
    const toValue = this.slot(this.order.indexOf(key));
    Animated.timing(this.placeOf(key), { ...MOVE_ASIDE, toValue }).start();
  }

  private slot(index: number): Point {
    const { width, height, columns } = this.cell;
    return { x: (index % columns) * width, y: Math.floor(index / columns) * height };
  }
}

const clamp = (value: number, last: number): number => Math.max(0, Math.min(value, last));
