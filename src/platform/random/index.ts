import { getRandomValues, randomUUID } from 'expo-crypto';

// Polyfill for the cryptography packages.
globalThis.crypto ??= { getRandomValues, randomUUID } as Crypto;
