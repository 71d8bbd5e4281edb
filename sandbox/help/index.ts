import express, { Router } from 'express';
import { readFile } from 'node:fs/promises';
import path from 'node:path';

/** The articles of the help centre, each with its video where it has one. They stand in `articles/`. */
const videos: Record<string, string> = {
  guide: 'help/files/find-order.mp4',
  CustomWorkbench: '',
  test: '',
  dayin: '',
};

/** Stands in for the help server, which asks for no session. */
export const helpRoutes = () =>
  Router()
    .post('/template/:key', async ({ params: { key } }, response, next) => {
      if (!Object.hasOwn(videos, key)) return next();
      const html = await readFile(path.join(__dirname, 'articles', `${key}.html`), 'utf8');
      response.json({ data: { html, VideoUri: videos[key] } });
    })
    .use('/files', express.static(path.join(__dirname, 'files')));
