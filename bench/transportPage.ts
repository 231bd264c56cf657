import { System } from '#/app/System';
import { Networking } from '#/network/Networking';
import { ECDHUtils } from '#/network/ECDHUtils';

/**
 * The rows of a year's statement. This file runs in a page and measures how long the app takes to read them from the
 * bank's answer.
 */
const ROWS = 32_800;
const RUNS = 7;

const row = (index: number) => ({
  date: new Date(1_700_000_000_000 + index * 60_000).toISOString(),
  amount: `${(index * 7919) % 900_000_000}`,
  balance: `${1_000_000_000 + index}`,
  description: `خرید از فروشگاه شماره ${index}`,
  referenceNumber: `${10_000_000 + index}`,
  branchCode: 1023,
  transferType: 'PURCHASE',
});

/** Other work on the machine can only make a run slower, so only the quickest run counts. */
async function timeQuickest(work: () => Promise<unknown> | unknown): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const start = performance.now();
    await work();
    times.push(performance.now() - start);
  }
  return Math.min(...times);
}

const answerWith = (text: string, headers: Record<string, string>): typeof fetch => {
  const body = new TextEncoder().encode(text);
  return async () => new Response(body, { status: 200, headers });
};

const readThrough = () => Networking.post('deposit/transactions', { run: Math.random() });

export async function measure() {
  const text = JSON.stringify({ transactions: Array.from({ length: ROWS }, (_, index) => row(index)) });
  const bytes = new TextEncoder().encode(text);
  const decoder = new TextDecoder();
  const { mivoServerConfigs } = System.getInstance();
  const realFetch = window.fetch;

  mivoServerConfigs.e2eActivate = false;
  window.fetch = answerWith(text, {});
  const plain = await timeQuickest(readThrough);
  const parse = await timeQuickest(() => JSON.parse(decoder.decode(bytes)));

  mivoServerConfigs.e2eActivate = true;
  const sealed = await ECDHUtils.encryptByECDH(text);
  window.fetch = answerWith(sealed ?? '', { K2K33B9B: 'Sf83k-32583' });
  const encrypted = await timeQuickest(readThrough);

  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const cipher = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, bytes);
  const decrypt = await timeQuickest(async () =>
    JSON.parse(decoder.decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, cipher))),
  );
  window.fetch = realFetch;
  return { plain, parse, encrypted, decrypt };
}

Object.assign(window, { measure });
