import type { texts as english } from '../en';
import { exceptions } from './exceptions';
import { general } from './general';
import { login } from './login';
import { messages } from './messages';

export const texts: typeof english = { exceptions, messages, general, login };
