import { Directory, File, Paths } from 'expo-file-system';
import { openFile, readInPieces, writeFile } from '#/platform/files';
import { pickDocument, pickImage } from '#/platform/pickers';
import { removePapers } from '#/utils/removePapers';

const readCache = (folder = new Directory(Paths.cache)): string[] =>
  folder.list().flatMap((entry) => (entry instanceof File ? [entry.name] : readCache(entry)));

test('of chosen documents and identity cards no copy stays on the phone', async () => {
  const pieces: string[] = [];
  const { uri } = await pickDocument(['application/pdf']);
  await readInPieces(uri, (piece) => pieces.push(piece));
  expect(pieces.map(atob)).toEqual(['deed.pdf']);
  expect(await pickImage('library')).toMatchObject({ fileName: 'identity.jpg', data: 'AAAA' });
  expect(readCache()).toEqual([]);

  // Too large for the form, so nobody has read it.
  await pickDocument(['application/pdf']);
  expect(readCache()).toEqual(['deed.pdf']);
  await removePapers();
  expect(readCache()).toEqual([]);
});

// iPhones show files within the app.
if (globalThis.phone.os === 'android') {
  test('who taps a file twice sees it, and reads of no failure', async () => {
    await writeFile('deed.pdf', { text: 'deed' });
    const open = () => openFile('deed.pdf', 'application/pdf');
    for (const _ of ['today', 'tomorrow']) await Promise.all([open(), open()]);
  });
}
