/*
 * Keeps the questions and answers on each shipment, per shop and in memory order of newest first.
 * Readers and writers both go through `questionsOn`, which adds the built-in question the first
 * time a shipment that can be rescheduled is looked up. Texts are trimmed and checked before they
 * are stored.
 */
import { text } from '../../data/text';
import { newId } from '../customers';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Text } from '../types';
import type { ShipmentWithOrder } from '.';
import { statusDetailsOf } from './shipmentStatus';

/** Messages about a shipment between customer, seller and customer care. */
export interface Question {
  id: string;
  author: 'customer' | 'seller' | 'admin';
  /** Translated for the built-in question. */
  text: string | Text;
  at: string;
  answers: { text: string; at: string }[];
}

/** By shipment number, newest first. */
const questions = defineState(() => new Map<string, Question[]>());

const liftQuestion = text(
  'Does your building have a lift our team can use?',
  'هل يوجد في المبنى مصعد يمكن لفريقنا استخدامه؟',
);

/** Scheduled shipments start with a question from customer care. */
export function questionsOn(shop: Shop, { shipment }: ShipmentWithOrder) {
  const { number } = shipment;
  const existing = questions(shop).get(number);
  // A shipment that already has questions never gets the built-in one. Before scheduling, the
  // empty list is returned without being stored, so a later call can still add it.
  if (existing || !statusDetailsOf(shipment).allowsRescheduling) return existing ?? [];
  const question: Question = {
    id: newId(),
    author: 'admin',
    text: liftQuestion,
    at: shop.now().toISOString(),
    answers: [],
  };
  questions(shop).set(number, [question]);
  return [question];
}

export function addQuestion(shop: Shop, context: ShipmentWithOrder, text: string) {
  const question: Question = {
    id: newId(),
    author: 'customer',
    text: requireText(text),
    at: shop.now().toISOString(),
    answers: [],
  };
  // `questionsOn` runs before the outer `set`, so the built-in question, if due, is created first
  // and kept behind the new one.
  questions(shop).set(context.shipment.number, [question, ...questionsOn(shop, context)]);
}

export function addAnswer(
  shop: Shop,
  context: ShipmentWithOrder,
  questionId: string,
  text: string,
) {
  const question = questionsOn(shop, context).find(({ id }) => id === questionId);
  if (!question) throw new ApiError('There is no such question');
  // The question found is the stored object itself, so pushing to it is enough. A refused text
  // throws before anything is added.
  question.answers.push({ text: requireText(text), at: shop.now().toISOString() });
}

function requireText(input: string): string {
  const trimmed = input.trim();
  // Measured after trimming: 250 characters pass, 251 don't, and blanks alone are refused.
  // `length` counts UTF-16 units, so many emoji count as two.
  if (!trimmed || trimmed.length > 250)
    throw new ApiError(text('Please write up to 250 characters', 'يرجى كتابة 250 حرفاً كحد أقصى'));
  return trimmed;
}
