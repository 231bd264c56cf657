/**
 * Leaves out the smallest of several sizes. No iPhone has a display for it, and old Android tablets shrink the next
 * one.
 */
module.exports = ({ files, scales, ...picture }) => {
  const first = scales.length > 1 && scales[0] === 1 ? 1 : 0;
  return { ...picture, files: files.slice(first), scales: scales.slice(first) };
};
