import type { Country, Text } from '../shop/types';
import { text } from './text';

// The app receives these rules with its settings.

/** Letters and numbers may be Arabic. */
export const passwordPattern = '^(?=.*[A-Za-zء-ي])(?=.*[0-9٠-٩۰-۹]).{8,}$';

export const passwordMessage = text(
  'Use at least 8 characters, including a letter and a number',
  '8 خانات على الأقل تتضمن حرفاً ورقماً',
);

export const mobilePatterns: Record<Country, string> = {
  ae: '^(?:\\+?971)?0?5[0-9]{8}$',
  bh: '^(?:\\+?973)?[36][0-9]{7}$',
  qa: '^(?:\\+?974)?[3567][0-9]{7}$',
  om: '^(?:\\+?968)?[79][0-9]{7}$',
};

export const mobileMessages: Record<Country, Text> = {
  ae: text('Please enter a valid UAE mobile number', 'يرجى إدخال رقم جوال إماراتي صحيح'),
  bh: text('Please enter a valid Bahraini mobile number', 'يرجى إدخال رقم جوال بحريني صحيح'),
  qa: text('Please enter a valid Qatari mobile number', 'يرجى إدخال رقم جوال قطري صحيح'),
  om: text('Please enter a valid Omani mobile number', 'يرجى إدخال رقم جوال عُماني صحيح'),
};
