// The reference server, for the tests of our client. Prints "port N", then one line for each thing that happens.
// Arguments: a port or 0, and for a secure server the folder of its certificate.
const { Server } = require("socket.io");
const [port, folder] = process.argv.slice(2);
const read = (name) => require("fs").readFileSync(folder + "/" + name);
const http = folder
  ? require("https").createServer({ key: read("key.pem"), cert: read("cert.pem") })
  : require("http").createServer();
const io = new Server(http, { pingInterval: 50, pingTimeout: 10000, serveClient: false });

const say = (...words) => console.log(words.join(" "));

io.on("connection", (socket) => {
  say("joined");
  socket.conn.on("packet", (packet) => packet.type === "pong" && say("pong"));
  socket.on("disconnect", (reason) => say("left", reason));
  socket.on("echo", (text) => socket.emit("echoed", JSON.parse(text)));
  socket.on("many", (text) => {
    for (let i = 0; i < JSON.parse(text).count; i++) socket.emit("item", { i });
  });
  socket.on("ask", () => socket.emit("question", { id: 7 }, (answer) => {}));
  socket.on("leave", () => socket.disconnect(true));
  // The line breaks in the middle of a large message: only its first bytes leave.
  socket.on("break", () => {
    const wire = socket.conn.transport.socket._socket;
    const length = Buffer.alloc(4);
    length.writeUInt16BE(60000);
    wire.write(Buffer.concat([Buffer.from([0x81, 126]), length.subarray(0, 2), Buffer.from('42["half","')]), () => wire.destroy());
  });
});

process.stdin.on("data", () => {}).on("end", () => process.exit());
http.listen(Number(port || 0), "127.0.0.1", () => say("port", http.address().port));
