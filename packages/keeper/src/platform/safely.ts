/** Calls a function of the page. Logs its errors instead of letting them break the keeper. */
export const safely = (call: () => void): void => {
  try {
    call();
  } catch (error) {
    console.error(error);
  }
};
