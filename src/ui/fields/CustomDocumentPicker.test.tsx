import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import * as files from '#/platform/files';
import * as pickers from '#/platform/pickers';
import { BaseComponent } from '../base/BaseComponent';
import { CustomDocumentPicker, type CustomDocumentPickerProps } from './CustomDocumentPicker';
import { readFormField } from './readFormField';
import { serverFilePath } from './serverFile';

jest.mock('#/platform/files');
jest.mock('#/platform/pickers', () => ({
  ...jest.requireActual('#/platform/pickers'),
  pickDocument: jest.fn(),
  pickImage: jest.fn(),
}));

const showError = jest.spyOn(BaseComponent.prototype, 'showError').mockImplementation();
beforeEach(() => jest.clearAllMocks());

const PDF = { name: 'lease.pdf', size: 800, uri: 'file:lease.pdf', type: 'application/pdf' };
const pick = jest.mocked(pickers.pickDocument);
const readInPieces = jest.mocked(files.readInPieces);
const open = (props: CustomDocumentPickerProps = {}): CustomDocumentPicker => {
  const field = createRef<CustomDocumentPicker>();
  render(<CustomDocumentPicker id="file" title="Contract" {...props} ref={field} />);
  if (!field.current) throw new Error('There is no field.');
  return field.current;
};
const choose = (field: CustomDocumentPicker) => act(() => field.showDocumentPickerView());
const { file_size_error, file_type_error, empty_file_error } = i18n.exceptions.document;

test('its content comes in pieces and goes out as one text; cancelling takes it back', async () => {
  readInPieces.mockImplementation(async (_, onPiece) =>
    ['QUJD', 'REVG', 'Rw=='].forEach((piece) => onPiece(piece)),
  );
  pick.mockResolvedValueOnce(PDF).mockRejectedValueOnce(new pickers.PickError('cancelled'));
  const field = open();
  await choose(field);
  expect(field.getValue().value).toEqual({
    fileName: 'lease.pdf',
    fileType: 'application/pdf',
    values: ['QUJDREVGRw=='],
  });
  await choose(field);
  expect(field.getValue().value).toBe('');
  expect(screen.getByText('Contract', { includeHiddenElements: true })).toBeTruthy();
});

test('a picture that did not fit, or that nobody asked for, keeps no form back', async () => {
  const picture = { fileName: 'card.png', fileSize: 900, type: 'image/png', data: 'QUJD' };
  const pickImage = jest.mocked(pickers.pickImage);
  pickImage.mockResolvedValueOnce(picture).mockRejectedValueOnce(new pickers.PickError('cancelled'));
  pickImage.mockResolvedValueOnce({ ...picture, fileSize: 800 });
  const field = open({ maxFileSize: 800 });
  const chooseImage = () => act(() => field.onGalleryPickerPress());
  await chooseImage();
  expect(field.getErrorMessage()).toBe(`${file_size_error}\n`);
  await chooseImage();
  expect(field.getError()).toBe(false);
  await chooseImage();
  expect(field.getValue().value).toMatchObject({ fileName: 'card.png' });
  fireEvent.press(screen.getByRole('button', { name: i18n.general.clear }));
  expect(field.getValue().value).toBe('');
});

test('an empty file is refused at its field, whatever size the phone gives', async () => {
  readInPieces.mockResolvedValue(undefined);
  pick.mockResolvedValueOnce(PDF);
  const field = open();
  await choose(field);
  expect([field.getValue().value, field.getErrorMessage()]).toEqual(['', `${empty_file_error}\n`]);
});

test('no form leaves without a file that is still being read', async () => {
  let finishReading = () => {};
  readInPieces.mockImplementation(async (_, onPiece) => {
    await new Promise<void>((resolve) => (finishReading = resolve));
    onPiece('QUJD');
  });
  pick.mockResolvedValueOnce(PDF);
  const field = open();
  const choice = field.showDocumentPickerView();
  await act(async () => undefined);
  const read = () => act(async () => readFormField(field, false));
  expect(await read()).toBe('wrong');
  finishReading();
  await act(() => choice);
  expect(await read()).toMatchObject({ value: { fileName: 'lease.pdf', values: ['QUJD'] } });
});

test('what was refused or cancelled later ends the reading of an earlier file', async () => {
  let finishReading = () => {};
  readInPieces.mockReturnValue(new Promise((resolve) => (finishReading = resolve)));
  pick.mockResolvedValueOnce(PDF).mockResolvedValueOnce({ ...PDF, size: 801 });
  const field = open({ maxFileSize: 800 });
  const first = field.showDocumentPickerView();
  await choose(field);
  finishReading();
  await act(() => first);
  expect([field.getValue().value, field.getErrorMessage()]).toEqual(['', `${file_size_error}\n`]);
});

test.each<[object, string[]]>([
  [{ type: 'image/png', fileSize: 800 }, []],
  [{ type: 'image/png', fileSize: 801 }, [file_size_error]],
  [{ type: 'video/mp4', fileSize: 801 }, [file_size_error, file_type_error]],
  [{ type: '', fileSize: 801 }, [empty_file_error]],
])('%j is refused for %j', (file, errors) => {
  expect(open({ maxFileSize: 800, validFileTypes: ['image/png'] }).getFileErrors(file)).toEqual(errors);
});

test.each([
  [{ fileName: 'lease', fileType: 'pdf' }, 'bpms_files/lease.pdf'],
  [{ fileName: '../../databases/keys', fileType: 'db' }, 'bpms_files/keys.db'],
  [{ fileName: 'a', fileType: '/..' }, 'bpms_files/file'],
])('%j is kept in its folder', (file, path) => expect(serverFilePath(file)).toBe(path));

test('a file from the bank that cannot be written or shown says so', async () => {
  const file = { fileName: 'lease', fileType: 'png', values: 'QUJD' };
  open({ type: 'CONSTANT', defaultValue: file });
  const press = () => act(async () => fireEvent.press(screen.getByText('lease.png')));
  await press();
  expect(files.writeFile).toHaveBeenCalledWith('bpms_files/lease.png', { base64: 'QUJD' });
  expect(files.openFile).toHaveBeenCalledWith('bpms_files/lease.png', 'image/jpeg');
  jest.mocked(files.openFile).mockRejectedValueOnce(new Error());
  await press();
  jest.mocked(files.writeFile).mockRejectedValueOnce(new Error());
  await press();
  expect(showError.mock.calls.map(([, message]) => message)).toEqual([
    i18n.exceptions.open_item_error,
    i18n.bpms.downloadFileError,
  ]);
});
