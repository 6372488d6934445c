// The page counter: it takes the commands that wait in its queue, and every later one, to its server.
{
  const take = (command) => navigator.sendBeacon('/page-counter/counter', JSON.stringify(command));
  const waiting = window._zelq;
  window._zelq = Object.assign([...waiting], {
    push(...commands) {
      commands.forEach(take);
      return Array.prototype.push.apply(this, commands);
    },
  });
  waiting.forEach(take);
}
