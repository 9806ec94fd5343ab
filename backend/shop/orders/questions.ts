import { text } from '../../data/text';
import { newId } from '../customers';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Text } from '../types';
import type { ShipmentWithOrder } from '.';
import { statusDetailsOf } from './shipmentStatus';

/** What customer, seller and customer care ask each other about a parcel. */
export interface Question {
  id: string;
  author: 'customer' | 'seller' | 'admin';
  /** In both languages where the shop asks by itself. */
  text: string | Text;
  at: string;
  answers: { text: string; at: string }[];
}

/** By the number of the parcel, the latest first. */
const questions = defineState(() => new Map<string, Question[]>());

const lift = text(
  'Does your building have a lift our team can use?',
  'هل يوجد في المبنى مصعد يمكن لفريقنا استخدامه؟',
);

/** A parcel that waits for its day comes with a question of customer care. */
export function questionsOn(shop: Shop, { shipment }: ShipmentWithOrder) {
  const { number } = shipment;
  const asked = questions(shop).get(number);
  if (asked || !statusDetailsOf(shipment).allowsRescheduling) return asked ?? [];
  const first: Question = {
    id: newId(),
    author: 'admin',
    text: lift,
    at: shop.now().toISOString(),
    answers: [],
  };
  questions(shop).set(number, [first]);
  return [first];
}

export function addQuestion(shop: Shop, parcel: ShipmentWithOrder, text: string) {
  const question: Question = {
    id: newId(),
    author: 'customer',
    text: requireText(text),
    at: shop.now().toISOString(),
    answers: [],
  };
  questions(shop).set(parcel.shipment.number, [question, ...questionsOn(shop, parcel)]);
}

export function addAnswer(shop: Shop, parcel: ShipmentWithOrder, questionId: string, text: string) {
  const question = questionsOn(shop, parcel).find(({ id }) => id === questionId);
  if (!question) throw new ApiError('There is no such question');
  question.answers.push({ text: requireText(text), at: shop.now().toISOString() });
}

function requireText(typed: string): string {
  const told = typed.trim();
  if (!told || told.length > 250)
    throw new ApiError(text('Please write up to 250 characters', 'يرجى كتابة 250 حرفاً كحد أقصى'));
  return told;
}
