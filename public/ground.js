// Runs before the app is there, so that who chose the dark display never sees a light page.
const { EDITION } = JSON.parse(document.getElementById('build-config')?.textContent || '{}');
if (localStorage.getItem(`${EDITION}/DISPLAY_SETTING`) === 'DARK')
  document.documentElement.classList.add('dark');
