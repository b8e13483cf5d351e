/** Only browsers need to handle the space bar. */
export {};
