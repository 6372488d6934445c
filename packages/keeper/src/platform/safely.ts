/** Calls a function. Logs its errors instead of throwing them. */
export const safely = (call: () => void): void => {
  try {
    call();
  } catch (error) {
    console.error(error);
  }
};
