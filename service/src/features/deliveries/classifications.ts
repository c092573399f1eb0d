import type { Language, Localized } from '../../language';

const labels = {
  bruised: { de: 'Druckstellen', en: 'Bruised', fr: 'Abîmé', nl: 'Beurs' },
  mouldy: { de: 'Verschimmelt', en: 'Mouldy', fr: 'Moisi', nl: 'Beschimmeld' },
  unripe: { de: 'Unreif', en: 'Not ripe', fr: 'Pas mûr', nl: 'Niet rijp' },
  overripe: { de: 'Überreif', en: 'Overripe', fr: 'Trop mûr', nl: 'Overrijp' },
  packaging: {
    de: 'Verpackung beschädigt',
    en: 'Damaged packaging',
    fr: 'Emballage abîmé',
    nl: 'Verpakking kapot',
  },
  expired: { de: 'Abgelaufen', en: 'Past its date', fr: 'Périmé', nl: 'Over de datum' },
  taste: { de: 'Schmeckt nicht', en: 'Tastes off', fr: 'Mauvais goût', nl: 'Smaakt niet goed' },
} satisfies Record<string, Localized>;

type ClassificationId = keyof typeof labels;

export const classificationIds = Object.keys(labels) as ClassificationId[];

const fruit = ['apples', 'avocado', 'bananas', 'strawberries'];

const idsFor = (articleId: string): ClassificationId[] => {
  if (articleId === 'tea') return [];
  if (fruit.includes(articleId)) return ['bruised', 'mouldy', 'unripe', 'overripe', 'packaging'];
  return ['packaging', 'expired', 'taste'];
};

export const classificationsFor = (articleId: string, language: Language) =>
  idsFor(articleId).map((id) => ({ id, label: labels[id][language] }));
