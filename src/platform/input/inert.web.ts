export function setInert(view: object | null, isInert: boolean): void {
  if (view) (view as HTMLElement).inert = isInert;
}
