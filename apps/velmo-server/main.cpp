/*
 * Runs the game's server as a program of its own. The options are read, the database's folder is
 * made and the limit on open files is raised before the server is built, because it uses all
 * three. The main thread then does nothing but wait for SIGINT or SIGTERM, and closes the server
 * when one comes. An exception on the way is printed and gives exit code 2.
 */
#include <signal.h>
#include <sys/resource.h>

#include <filesystem>

#include "server/GameServer.h"

static const char help[] =
    R"(The game's server for many players. It runs until it is told to stop.

velmo-server
    --database FILE     where everything is kept (out/server/velmo.db)
    --content FOLDER    the game's content (content)
    --host ADDRESS      who is served: 127.0.0.1 this machine only (the default), 0.0.0.0 everybody
    --address ADDRESS   what players call this machine: a name, or a whole address such as https://game.example:443
    --port N            game and files (9300); the chat takes the next one
    --development       allows the developers' commands
The key of the store's receipts stands in the environment: VELMO_STORE_KEY.

The server itself speaks plain HTTP, and whoever listens to that can take over accounts. So let others than this machine
in through a proxy with a certificate, and leave --host alone: docs/server.md shows one, and how to keep copies.
)";

// Each player needs two connections, and each of those a file.
static void AllowManyConnections() {
    // A process may raise its soft limit up to the hard one without special rights. If either call
    // fails, the old limit stays and the server starts all the same.
    rlimit files{};
    if (getrlimit(RLIMIT_NOFILE, &files) != 0) return;
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);
}

// Starts from the defaults and lets the words overwrite them from left to right, so the last of
// two equal options wins. Throws on an unknown option, a missing value or a port out of range.
static GameServerOptions ReadOptions(int count, char** words) {
    GameServerOptions options;
    options.database = "out/server/velmo.db";
    options.port = 9300;
    if (const char* key = getenv("VELMO_STORE_KEY")) options.storeKey = key;
    for (int i = 1; i < count; i++) {
        std::string word = words[i];
        // Moves `i` on to the value, so that the loop doesn't take it for an option: with `--port
        // 9400` as words 1 and 2, the loop goes on at 3. Must be called once for each option that
        // has a value.
        auto value = [&]() -> std::string {
            if (i + 1 == count) throw Error(word + " needs a value");
            return words[++i];
        };
        if (word == "--database")
            options.database = value();
        else if (word == "--content")
            options.content = value();
        else if (word == "--host")
            options.host = value();
        else if (word == "--address")
            options.publicAddress = value();
        else if (word == "--port")
            options.port = ParseInt(value()).value_or(-1);
        else if (word == "--development")
            options.development = true;
        else
            throw Error("unknown option " + word);
    }
    // Text that isn't a number has become -1 by now and fails here too. The highest port is 65534
    // because the chat takes the next one, and 65535 is the last there is.
    if (options.port < 0 || options.port > 65534) throw Error("--port needs a number from 0 to 65534");
    // 9300 gives 9301 for the chat, while 0 stays 0 for both and doesn't become port 1.
    options.chatPort = options.port ? options.port + 1 : 0;
    return options;
}

int main(int count, char** words) {
    // Help is known only as the first word; further on it counts as an unknown option.
    if (count > 1 && std::string_view(words[1]) == "--help") {
        fputs(help, stdout);
        return 0;
    }
    sigset_t signals;
    sigemptyset(&signals);
    // Threads inherit the mask of the one that starts them, so blocking here covers those that the
    // server begins later.
    for (int signal : {SIGINT, SIGTERM}) sigaddset(&signals, signal);
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);  // before there are threads, so that only `sigwait` sees them
    try {
        GameServerOptions options = ReadOptions(count, words);
        // A bare file name such as velmo.db has no parent folder, and then there is nothing to
        // make.
        auto folder = std::filesystem::path(options.database).parent_path();
        if (!folder.empty()) std::filesystem::create_directories(folder);
        AllowManyConnections();
        GameServer server(options);
        int signal = 0;
        sigwait(&signals, &signal);
        server.Close();
    } catch (const std::exception& error) {
        fprintf(stderr, "velmo-server: %s\n", error.what());
        return 2;
    }
}
