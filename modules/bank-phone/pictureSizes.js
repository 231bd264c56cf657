/**
 * Leaves out the smallest size of a picture that has several. No iPhone has a display for that size, and old Android
 * tablets shrink the next larger one.
 */
module.exports = ({ files, scales, ...picture }) => {
  const first = scales.length > 1 && scales[0] === 1 ? 1 : 0;
  return { ...picture, files: files.slice(first), scales: scales.slice(first) };
};
