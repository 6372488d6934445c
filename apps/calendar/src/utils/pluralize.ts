/** The form that a Russian noun takes after a whole number: "1 час", "2 часа", "5 часов". */
export function pluralize(count: number, one: string, few: string, many: string): string {
  const lastTwo = Math.abs(count) % 100;
  if (lastTwo >= 5 && lastTwo <= 20) return many;
  const last = lastTwo % 10;
  if (last === 1) return one;
  return last >= 2 && last <= 4 ? few : many;
}
