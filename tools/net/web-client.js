// Asks a server on this machine. Each line of its input is ["/path", {fetch options}]; prints status and text.
require("readline")
  .createInterface({ input: process.stdin })
  .on("line", async (line) => {
    const [path, options] = JSON.parse(line);
    const answer = await fetch("http://127.0.0.1:" + process.argv[2] + path, options);
    console.log("answer", answer.status, await answer.text());
  })
  .on("close", () => process.exit());
