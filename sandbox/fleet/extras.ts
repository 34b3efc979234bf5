export function kennelPrice(type: 'P' | 'G'): number {
  return type === 'P' ? 12 : 18;
}
