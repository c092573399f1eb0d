import type { NetworkClient } from 'lumtor-store-core';
import { firstValueFrom, of } from 'rxjs';
import { tile } from '../testing/pageNodes';
import { LumtorPageRepositoryImpl, TaskRepository } from '.';

const setUp = (response: unknown = {}) => {
  const client = { get: jest.fn(() => of(response)), post: jest.fn(() => of(response)) };
  const cacheArticles = jest.fn();
  const pages = new LumtorPageRepositoryImpl(client as unknown as NetworkClient, cacheArticles);
  return { client, cacheArticles, pages, tasks: new TaskRepository(client as never) };
};

it('encodes ids as one path segment, and sends a query string as it is', async () => {
  const { client, pages, tasks } = setUp();
  await firstValueFrom(pages.retrieveLumtorPageData('../user?x', 'searchTerm=a%20b&n=1'));
  await firstValueFrom(pages.retrieveLumtorPageData('home', { n: 1 }));
  await firstValueFrom(tasks.runTask('a/b', undefined, 1000));

  expect(client.get.mock.calls).toEqual([
    ['pages/..%2Fuser%3Fx?searchTerm=a%20b&n=1'],
    ['pages/home', { n: 1 }],
  ]);
  expect(client.post.mock.calls).toEqual([['pages/task/a%2Fb', { payload: {} }, undefined, 1000]]);
});

it.each([
  ['a page', { id: 'home', body: tile('a') }, '[{"id":"a"}]'],
  ["a slot's content", tile('b'), '[{"id":"b"}]'],
  ['a response without products', null, '[]'],
])('hands the selling units of %s to the host', async (_name, response, articles) => {
  const { cacheArticles, pages } = setUp(response);
  expect(await firstValueFrom(pages.retrieveLumtorPageData('home'))).toBe(response);
  expect(cacheArticles.mock.calls).toEqual([[articles]]);
});
