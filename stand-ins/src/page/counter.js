// The page counter. Sends the queued commands, and all later ones, to its server.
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
