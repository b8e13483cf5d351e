import { Animated } from 'react-native';
import { nativeDriver } from '../motion/animation';
import type { Point } from './useSnapDrag';

interface Cell {
  width: number;
  height: number;
  columns: number;
}

const MOVE_ANIMATION = { duration: 160, useNativeDriver: nativeDriver };

/**
 * Positions of the cells in a list or grid. The cells make room for the one that is dragged. Each position is an
 * animated value, so that nothing re-renders while the cells move.
 */
export class SortableLayout {
  private readonly positions = new Map<string, Animated.ValueXY>();
  private order: readonly string[] = [];
  private cell: Cell = { width: 0, height: 0, columns: 1 };
  private dragged?: { key: string; from: number; start: Point };

  get draggedKey(): string | undefined {
    return this.dragged?.key;
  }

  /** Whether the cells already have this order and size, or are moving there. */
  hasLayout(order: readonly string[], cell: Cell): boolean {
    const isSameCell = (Object.keys(cell) as (keyof Cell)[]).every((side) => cell[side] === this.cell[side]);
    return isSameCell && order.join('\n') === this.order.join('\n');
  }

  /** Puts every cell in its place without an animation. */
  set(order: readonly string[], cell: Cell): void {
    this.order = order;
    this.cell = cell;
    this.dragged = undefined;
    this.removeUnusedPositions();
    order.forEach((key, index) => {
      const position = this.getPosition(key);
      position.stopAnimation();
      position.setValue(this.getSlotPosition(index));
    });
  }

  /**
   * Applies a new order during a drag, for example after a cell was added. If the user has already moved the dragged
   * cell to another place, it stays after the cell that now precedes it.
   */
  updateOrder(order: readonly string[]): void {
    if (!this.dragged) return;
    const { key, from } = this.dragged;
    const previousOrder = this.order;
    this.dragged.from = order.indexOf(key);
    if (previousOrder[from] === key) this.order = order;
    else {
      const others = order.filter((other) => other !== key);
      const neighbour = previousOrder
        .slice(0, previousOrder.indexOf(key))
        .findLast((other) => others.includes(other));
      others.splice(neighbour === undefined ? 0 : others.indexOf(neighbour) + 1, 0, key);
      this.order = others;
    }
    this.removeUnusedPositions();
    this.order.forEach((other, index) => {
      if (!previousOrder.includes(other)) this.getPosition(other).setValue(this.getSlotPosition(index));
      else if (other !== key) this.animateToSlot(other);
    });
  }

  getPosition(key: string): Animated.ValueXY {
    const position = this.positions.get(key) ?? new Animated.ValueXY();
    this.positions.set(key, position);
    return position;
  }

  pickUp(key: string): void {
    const from = this.order.indexOf(key);
    this.dragged = { key, from, start: this.getSlotPosition(from) };
    this.getPosition(key).stopAnimation();
  }

  /** Moves the dragged cell by the finger's offset since the drag began. */
  drag(x: number, y: number): void {
    if (!this.dragged) return;
    const { key, start } = this.dragged;
    const { width, height, columns } = this.cell;
    this.getPosition(key).setValue({ x: columns > 1 ? start.x + x : start.x, y: start.y + y });
    const column = columns > 1 ? clamp(Math.round((start.x + x) / width), columns - 1) : 0;
    const row = clamp(Math.round((start.y + y) / height), Math.ceil(this.order.length / columns) - 1);
    this.move(key, row * columns + column);
  }

  /** Releases the dragged cell. Returns the order and whether it has changed. */
  drop(): { order: readonly string[]; hasMoved: boolean } | undefined {
    if (!this.dragged) return undefined;
    const { key, from } = this.dragged;
    this.dragged = undefined;
    this.animateToSlot(key);
    return { order: this.order, hasMoved: this.order[from] !== key };
  }

  /** Moves a cell by a number of places, but not beyond the ends of the list. */
  shift(key: string, by: number): { order: readonly string[]; hasMoved: boolean } {
    const hasMoved = this.move(key, this.order.indexOf(key) + by);
    this.animateToSlot(key);
    return { order: this.order, hasMoved };
  }

  private removeUnusedPositions(): void {
    for (const key of this.positions.keys()) if (!this.order.includes(key)) this.positions.delete(key);
  }

  private move(key: string, targetIndex: number): boolean {
    const previousOrder = this.order;
    const from = previousOrder.indexOf(key);
    const to = clamp(targetIndex, previousOrder.length - 1);
    if (from === to) return false;
    const order = previousOrder.filter((other) => other !== key);
    order.splice(to, 0, key);
    this.order = order;
    for (let index = Math.min(from, to); index <= Math.max(from, to); index++) {
      if (order[index] !== key) this.animateToSlot(order[index]);
    }
    return true;
  }

  private animateToSlot(key: string): void {
    const toValue = this.getSlotPosition(this.order.indexOf(key));
    Animated.timing(this.getPosition(key), { ...MOVE_ANIMATION, toValue }).start();
  }

  private getSlotPosition(index: number): Point {
    const { width, height, columns } = this.cell;
    return { x: (index % columns) * width, y: Math.floor(index / columns) * height };
  }
}

const clamp = (value: number, last: number): number => Math.max(0, Math.min(value, last));
