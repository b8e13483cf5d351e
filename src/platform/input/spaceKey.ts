/** Only browsers need help with the space bar. */
export {};
