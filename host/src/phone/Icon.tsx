const shapes = {
  shop: 'M4 10v9a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1v-9 M3 8l2-4h14l2 4a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0 M10 20v-5h4v5',
  basket:
    'M3 10h18l-1.7 8.2a2 2 0 0 1-2 1.8H6.7a2 2 0 0 1-2-1.8z M7.5 10 12 4l4.5 6 M10 14v2.5 M14 14v2.5',
  profile: 'M12 12a4 4 0 1 0 0-8 4 4 0 0 0 0 8z M5 20c.8-3 3.5-4.5 7-4.5s6.2 1.5 7 4.5',
  back: 'M19 12H5 M12 5l-7 7 7 7',
  bell: 'M5 17c1.2-1.2 1.5-3 1.5-6.5a5.5 5.5 0 0 1 11 0c0 3.5.3 5.3 1.5 6.5z M10 20a2.5 2.5 0 0 0 4 0 M12 5V3.5',
  briefcase: 'M4 8h16v11H4z M9 8V5h6v3 M4 13h16 M12 12v2.5',
  house: 'm3 11.5 9-8 9 8 M5.5 9.5V20h13V9.5 M10 20v-6h4v6',
  lock: 'M5.5 11h13v9h-13z M8.5 11V7.5a3.5 3.5 0 0 1 7 0V11 M12 14.5v2',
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
