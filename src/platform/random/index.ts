import { getRandomValues, randomUUID } from 'expo-crypto';

// Phones have no source of random values where ciphers look for one.
globalThis.crypto ??= { getRandomValues, randomUUID } as Crypto;
