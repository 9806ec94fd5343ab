import { text } from '../../data/text';
import { newId } from '../customers';
import { Refusal, part } from '../state';
import type { Shop } from '../state';
import type { Text } from '../types';
import type { Parcel } from '.';
import { stationOf } from './stations';

/** What customer, seller and customer care ask each other about a parcel. */
export interface Question {
  id: string;
  by: 'customer' | 'seller' | 'admin';
  /** In both languages where the shop asks by itself. */
  text: string | Text;
  at: string;
  answers: { text: string; at: string }[];
}

/** By the number of the parcel, the latest first. */
const questions = part(() => new Map<string, Question[]>());

const lift = text(
  'Does the building have a lift that our team may use?',
  'هل يوجد في المبنى مصعد يمكن لفريقنا استخدامه؟',
);

/** A parcel that waits for its day comes with a question of customer care. */
export function questionsOn(shop: Shop, { shipment }: Parcel) {
  const { number } = shipment;
  const asked = questions(shop).get(number);
  if (asked || !stationOf(shipment).mayReschedule) return asked ?? [];
  const first: Question = {
    id: newId(),
    by: 'admin',
    text: lift,
    at: shop.now().toISOString(),
    answers: [],
  };
  questions(shop).set(number, [first]);
  return [first];
}

export function ask(shop: Shop, parcel: Parcel, text: string) {
  const question: Question = {
    id: newId(),
    by: 'customer',
    text: requireText(text),
    at: shop.now().toISOString(),
    answers: [],
  };
  questions(shop).set(parcel.shipment.number, [question, ...questionsOn(shop, parcel)]);
}

export function answer(shop: Shop, parcel: Parcel, questionId: string, text: string) {
  const question = questionsOn(shop, parcel).find(({ id }) => id === questionId);
  if (!question) throw new Refusal('There is no such question');
  question.answers.push({ text: requireText(text), at: shop.now().toISOString() });
}

function requireText(typed: string): string {
  const told = typed.trim();
  if (!told || told.length > 250)
    throw new Refusal(text('Please write up to 250 characters', 'يرجى كتابة 250 حرفاً كحد أقصى'));
  return told;
}
