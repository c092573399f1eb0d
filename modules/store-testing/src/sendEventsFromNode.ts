import { request } from 'node:http';

const send = async (event: Request): Promise<Response> => {
  const { headers, method, url } = event;
  const body = await event.text();
  return new Promise((resolve, reject) => {
    const sending = request(url, { headers: Object.fromEntries(headers), method }, (answer) => {
      answer.resume();
      answer.on('end', () => resolve(new Response('', { status: answer.statusCode })));
    });
    sending.on('error', reject);
    sending.end(body);
  });
};

/** Lets analytics reach the local service: the `fetch` of these tests sends nothing. */
export const sendEventsFromNode = (): void => {
  globalThis.fetch = (event) => send(event as Request);
};
