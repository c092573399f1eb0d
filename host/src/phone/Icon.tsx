const shapes = {
  shop: 'M4 10v9a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1v-9 M3 8l2-4h14l2 4a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0 M10 20v-5h4v5',
  basket:
    'M3 10h18l-1.7 8.2a2 2 0 0 1-2 1.8H6.7a2 2 0 0 1-2-1.8z M7.5 10 12 4l4.5 6 M10 14v2.5 M14 14v2.5',
  profile: 'M12 12a4 4 0 1 0 0-8 4 4 0 0 0 0 8z M5 20c.8-3 3.5-4.5 7-4.5s6.200 1.5 7 4.5',
  back: 'm15 5-7 7 7 7',
};
export type IconName = keyof typeof shapes;

export const Icon = ({ name }: { name: IconName }) => (
  <svg
    aria-hidden="true"
    width={24}
    height={24}
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.75"
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <path d={shapes[name]} />
  </svg>
);
