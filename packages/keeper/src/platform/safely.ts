/** Calls something of the page whose failure must not become the keeper's. */
export const safely = (call: () => void): void => {
  try {
    call();
  } catch (error) {
    console.error(error);
  }
};
