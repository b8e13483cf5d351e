/** Forks every workflow. */
export function* rootWorkflow() {}
