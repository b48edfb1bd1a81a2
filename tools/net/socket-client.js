// The reference client, for the tests of our server. Connects to the port it is given and does what each line of its
// input says: "emit NAME JSON", "ask NAME JSON", "close", "bytes", "sleep", "break". Prints a line for each thing that happens.
const { io } = require("socket.io-client");
const socket = io("http://127.0.0.1:" + process.argv[2], {
  transports: ["websocket"],
  reconnectionDelay: 20,
  reconnectionDelayMax: 20,
});

const say = (...words) => console.log(words.join(" "));

socket.on("connect", () => say("connect", socket.id));
socket.io.on("ping", () => say("ping"));
socket.on("disconnect", (reason) => say("disconnect", reason));
socket.on("connect_error", (error) => say("refused", error.message));
socket.onAny((name, argument) => say("event", name, JSON.stringify(argument)));

require("readline")
  .createInterface({ input: process.stdin })
  .on("line", (line) => {
    const [order, name, ...rest] = line.split(" ");
    const json = rest.join(" ");
    if (order === "emit") socket.emit(name, json);
    if (order === "ask") socket.emit(name, json, () => say("answered"));
    if (order === "close") socket.disconnect();
    if (order === "bytes") socket.io.engine.transport.ws.send(Buffer.from('42["echo","\xff"]', "latin1"));
    if (order === "sleep") Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0); // and read nothing
    if (order === "break") {
      const wire = socket.io.engine.transport.ws._socket;
      // A masked text frame that promises 1000 bytes and brings three.
      wire.write(Buffer.from([0x81, 0xfe, 0x03, 0xe8, 1, 2, 3, 4, 5, 6, 7]), () => wire.destroy());
    }
  })
  .on("close", () => process.exit());
