// A small web server for the tests of our requests. Prints "port N".
// With "tls" it uses a certificate that nobody vouches for, from the folder given next.
const fs = require("fs");

function answer(request, response) {
  const body = [];
  request.on("data", (data) => body.push(data));
  request.on("end", () => {
    const path = request.url.split("?")[0];
    const text = Buffer.concat(body).toString();
    if (path === "/missing") {
      response.writeHead(404);
      return response.end("no such page");
    }
    if (path === "/moved") {
      response.writeHead(302, { Location: "/echo?moved" });
      return response.end("elsewhere");
    }
    if (path === "/silent") return;
    if (path === "/half") {
      response.writeHead(200, { "Content-Length": 1000 });
      response.write("x".repeat(500));
      return;
    }
    response.writeHead(200, { "X-Server": "test" });
    response.end(JSON.stringify({ method: request.method, url: request.url, headers: request.headers, body: text }));
  });
}

let server;
if (process.argv[2] === "tls") {
  const folder = process.argv[3];
  server = require("https").createServer(
    { key: fs.readFileSync(folder + "/key.pem"), cert: fs.readFileSync(folder + "/cert.pem") },
    answer
  );
} else {
  server = require("http").createServer(answer);
}
process.stdin.on("data", () => {}).on("end", () => process.exit());
server.listen(0, "127.0.0.1", () => console.log("port", server.address().port));
