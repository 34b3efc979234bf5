import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { type AnswerType, CommunicationService } from './communication.service';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = startSandbox();
  await startCore();
});

const call = (path: string, answerType?: AnswerType) =>
  firstValueFrom(
    TestBed.inject(CommunicationService).get<unknown>(`/api/${path}`, undefined, answerType),
  );

it.each([
  ['planificacion', 30],
  ['crearReserva', 120],
  ['quaylineuser/save', 120],
])('a server that never answers %s fails after %i seconds', async (path, seconds) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  sandbox.world.interruptions.push({ path, connection: 'silent' });
  const failed = vi.fn();
  void call(path).catch(failed);

  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(failed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(failed).toHaveBeenCalledWith(expect.any(HttpErrorResponse));
});

it.each<[string, AnswerType, unknown]>([
  ['<!DOCTYPE html><html>Log in to the hotel', 'text', 'a failure'],
  ['\n<html lang="en">Bad gateway', 'text', 'a failure'],
  ['<html>Bad gateway', 'json', 'a failure'],
  ['{ "message": "I am busy" }', 'list', 'a failure'],
  ['', 'json', 'a failure'],
  ['', 'json or nothing', null],
  ['', 'list', []],
  ['', 'list or nothing', null],
  ['[null, { "port": "IBZ" }]', 'list', [{ port: 'IBZ' }]],
  ['[null]', 'list', 'a failure'],
  [' V3\n', 'text', 'V3'],
  ['<p>Only on <b>Mondays</b></p>', 'text', '<p>Only on <b>Mondays</b></p>'],
  ['<html>Thank you', 'page', '<html>Thank you'],
])('"%s" as %s is %j', async (body, answerType, expected) => {
  sandbox.world.interruptions.push({ path: 'api', status: 200, body });
  const answer = await call('promocion', answerType).catch((error: unknown) => {
    expect(error).toBeInstanceOf(HttpErrorResponse);
    return 'a failure';
  });
  expect(answer).toEqual(expected);
});
