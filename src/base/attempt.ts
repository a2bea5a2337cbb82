/** One step of several that don't depend on each other: a failure is logged and the others go on. */
export async function attempt(failure: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    console.error(failure, error);
  }
}
