/** A colour ("#rrggbb") darkened as if by a black layer of this opacity. */
export function veil(color: string, opacity: number): string {
  const channels = [1, 3, 5].map((at) => Math.round(parseInt(color.slice(at, at + 2), 16) * (1 - opacity)));
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
