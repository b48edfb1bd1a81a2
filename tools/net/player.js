// A player with the reference client, for the tests of the game's server. Logs in with the port and the device id it
// is given, connects, and sends each line of its input: "NAME JSON". Prints "event NAME JSON" for all that comes back.
const { io } = require("socket.io-client");
const [address, device, badToken] = process.argv.slice(2);
const say = (...words) => console.log(words.join(" "));

(async () => {
  const answer = await fetch(address + "/login", { method: "POST", body: JSON.stringify({ device_id: device }) });
  const login = await answer.json();
  say("login", answer.status, JSON.stringify(login));
  if (answer.status !== 200) return;
  const files = await fetch(login.servers.files + "fingerprint.json");
  say("files", files.status, (await files.json()).files.length);

  const socket = io(login.servers.game, { transports: ["websocket"], reconnection: false });
  socket.on("connect", () => {
    socket.emit("GetServerTime", "{}"); // nobody is answered before he said who he is
    socket.emit("authenticate", JSON.stringify({ token: badToken || login.token, utcOffset: 1, clientTimestamp: 0 }));
  });
  socket.on("disconnect", (reason) => say("disconnect", reason));
  socket.onAny((name, argument) => say("event", name, JSON.stringify(argument)));
  require("readline")
    .createInterface({ input: process.stdin })
    .on("line", (line) => {
      const space = line.indexOf(" ");
      socket.emit(line.slice(0, space), line.slice(space + 1));
    })
    .on("close", () => process.exit());
})();
