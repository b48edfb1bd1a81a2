#pragma once
#include <fcntl.h>
#include <gtest/gtest.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>

#include "base/Base.h"

// Runs what other threads posted until the condition holds; false after a minute.
template <class Condition>
bool WaitFor(Condition condition) {
    auto end = std::chrono::steady_clock::now() + std::chrono::minutes(1);
    while (!condition()) {
        if (std::chrono::steady_clock::now() > end) return false;
        MainThread::RunPosted();
        usleep(500);
    }
    return true;
}

// A certificate for this machine that nobody vouches for: key.pem and cert.pem in a folder that ends with this object.
struct TestCertificate {
    std::string folder = std::filesystem::temp_directory_path() / ("velmo-tls-" + std::to_string(getpid()));
    TestCertificate() {
        std::filesystem::create_directories(folder);
        std::string make =
            "openssl req -x509 -newkey ec -pkeyopt ec_paramgen_curve:prime256v1 -nodes -days 2 -subj /CN=localhost "
            "-addext subjectAltName=IP:127.0.0.1 -keyout " +
            folder + "/key.pem -out " + folder + "/cert.pem";
        if (std::system((make + " > " + folder + "/log 2>&1").c_str()) != 0)
            throw Error("openssl can't make a certificate");
    }
    ~TestCertificate() {
        unsetenv("SSL_CERT_FILE");
        std::filesystem::remove_all(folder);
    }
    void Trust() { setenv("SSL_CERT_FILE", (folder + "/cert.pem").c_str(), 1); }
};

// A script of tools/net that runs beside a test: it prints lines, and takes orders by lines. It ends with this object.
class NodeScript {
public:
    NodeScript(const std::string& script, const List<std::string>& arguments = {}) {
        NeedPackages();
        int in[2], out[2];
        if (pipe2(in, O_CLOEXEC) != 0 || pipe2(out, O_CLOEXEC) != 0) throw Error("no pipe for " + script);
        posix_spawn_file_actions_t actions;
        posix_spawn_file_actions_init(&actions);
        posix_spawn_file_actions_adddup2(&actions, in[0], 0);
        posix_spawn_file_actions_adddup2(&actions, out[1], 1);
        std::string path = "tools/net/" + script, node = "node";
        std::vector<char*> words = {node.data(), path.data()};
        for (auto& argument : arguments) words.push_back(const_cast<char*>(argument.c_str()));
        words.push_back(nullptr);
        int fault = posix_spawnp(&process_, "node", &actions, nullptr, words.data(), environ);
        posix_spawn_file_actions_destroy(&actions);
        close(in[0]);
        close(out[1]);
        in_ = in[1];
        out_ = out[0];
        if (fault != 0) throw Error("node can't be started: install nodejs");
    }
    ~NodeScript() { Kill(); }
    NodeScript(const NodeScript&) = delete;

    void Kill() {
        if (process_ <= 0) return;
        kill(process_, SIGKILL);
        waitpid(process_, nullptr, 0);
        process_ = 0;
        close(in_);
        close(out_);
    }

    void Order(const std::string& line) {
        std::string text = line + "\n";
        if (write(in_, text.data(), text.size()) != ssize_t(text.size())) throw Error("the script is gone");
    }

    // The rest of the next line that starts so; earlier lines are dropped. Fails the test after a minute.
    std::string Await(const std::string& start) {
        auto end = std::chrono::steady_clock::now() + std::chrono::minutes(1);
        while (true) {
            for (size_t stop; (stop = text_.find('\n')) != text_.npos;) {
                std::string line = text_.substr(0, stop);
                text_.erase(0, stop + 1);
                if (line.starts_with(start)) return Trim(line.substr(start.size()));
            }
            pollfd wait{out_, POLLIN, 0};
            char data[4096];
            ssize_t count = poll(&wait, 1, 100) > 0 ? read(out_, data, sizeof data) : -1;
            if (count > 0) text_.append(data, size_t(count));
            if (count == 0 || std::chrono::steady_clock::now() > end)
                throw Error("the script never said \"" + start + "\"");
        }
    }
    std::string Port() { return Await("port "); }

private:
    // The reference peers come from the package registry, once; ./test has installed them. npm writes this file last.
    static void NeedPackages() {
        if (std::filesystem::exists("tools/node_modules/.package-lock.json")) return;
        // Several test programs may start at once: one installs, the others wait.
        if (std::system("flock tools/package.json sh -c 'test -e tools/node_modules/.package-lock.json || "
                        "npm ci --prefix tools --no-audit --no-fund --loglevel=error'") != 0) {
            throw Error(
                "the socket tests need the packages of tools/package.json: install npm and run \"npm ci --prefix "
                "tools\"");
        }
    }

    pid_t process_ = 0;
    int in_ = -1, out_ = -1;
    std::string text_;
};
