import { writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromiumLaunchOptions } from '../scripts/chromium.mjs';

const [width, height] = [640, 480];

/** Code 39: nine bars and spaces per character, where 1 is a wide one. Only what tests need. */
const code39: Record<string, string> = {
  '*': '010010100',
  '1': '100100001',
  '2': '001100001',
  '3': '101100000',
  '4': '000110001',
  '5': '100110000',
  '6': '001110000',
  S: '001000110',
};

/** A one-frame Y4M video of a Code 39 barcode. */
const barcodeVideo = (text: string): Buffer => {
  const [black, white, narrow] = [16, 235, 3];
  const bars = [...`*${text}*`].flatMap((character) =>
    // The appended narrow space separates the characters.
    [...`${code39[character]}0`].flatMap((wide, index) =>
      Array<number>(wide === '1' ? 3 * narrow : narrow).fill(index % 2 ? white : black),
    ),
  );
  const luma = Buffer.alloc(width * height, white);
  const left = Math.floor((width - bars.length) / 2);
  for (let y = 160; y < 320; y++) luma.set(bars, y * width + left);
  return Buffer.concat([
    Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\nFRAME\n`),
    luma,
    Buffer.alloc((width * height) / 2, 128),
  ]);
};

/** Launch options for a Chromium whose camera is permitted and sees this barcode. */
export const launchWithBarcodeCamera = (text: string) => {
  const file = join(tmpdir(), `barcode-${text}-${process.pid}.y4m`);
  writeFileSync(file, barcodeVideo(text));
  const options = chromiumLaunchOptions();
  return {
    ...options,
    args: [
      ...options.args,
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${file}`,
    ],
  };
};
