import { everydayServices } from '../services/everydayServices';

export const ContactApi = { list: everydayServices.getContacts };
