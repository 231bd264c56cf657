export const greeting = {
  goodDay: 'Good day',
  goodNight: 'Good night',
};
