/** Does nothing, because on phones no click follows a drag. */
export function swallowClick(): void {}
