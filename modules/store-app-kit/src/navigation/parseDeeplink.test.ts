import { parseDeeplink } from '.';

it.each([
  ['', [{ name: '' }]],
  ['/a//b', [{ name: '' }, { name: 'a' }, { name: '' }, { name: 'b' }]],
  [
    'deliveries-list/delivery-detail;id=7,x=',
    [{ name: 'deliveries-list' }, { name: 'delivery-detail', parameters: { id: '7' } }],
  ],
  ['a;k=v;m=w', [{ name: 'a', parameters: { k: 'v' } }]],
  ['a;k=v=w,k2=1,k2=2', [{ name: 'a', parameters: { k: 'v', k2: '2' } }]],
  ['a;k', [{ name: 'a', parameters: {} }]],
  ['a;', [{ name: 'a' }]],
  ['a;q=x%20 +', [{ name: 'a', parameters: { q: 'x%20 +' } }]],
])('parses %j', (path, segments) => {
  expect(parseDeeplink(path)).toStrictEqual(segments);
});
