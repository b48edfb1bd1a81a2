#pragma once
#include <functional>
#include <memory>
#include <string>
#include <utility>

#include "base/Base.h"
#include "engine/scene/Result.h"

namespace engine {

enum class WebOutcome {
    Waiting,
    Success,
    NoConnection,  // also a time-out, an abort and a refused certificate
    HttpError,     // the server answered with a status of 400 or above; its text is readable
};

// One piece of a multipart form; with a file name it is sent as a file.
struct WebPart {
    std::string name, data;
    std::string fileName = "", type = "";
};

// One HTTP request. Certificates are always checked. Everything here is called, and every callback comes, on the
// main thread. Whoever holds the request holds its life: when it is released, the transfer ends and nobody is called.
//
//     auto request = WebRequest::Get(address);
//     request->timeout = 15;
//     co_await request->Send();
//     if (request->Succeeded()) …
class WebRequest : public std::enable_shared_from_this<WebRequest> {
public:
    using Pairs = List<std::pair<std::string, std::string>>;

    static Shared<WebRequest> Get(const std::string& address);
    static Shared<WebRequest> GetWithBody(const std::string& address, const std::string& body);
    static Shared<WebRequest> Head(const std::string& address);
    static Shared<WebRequest> Post(const std::string& address, const std::string& body);
    static Shared<WebRequest> PostForm(const std::string& address, const Pairs& fields);
    static Shared<WebRequest> PostParts(const std::string& address, const List<WebPart>& parts);

    WebRequest(const std::string& method, const std::string& address);
    ~WebRequest();
    WebRequest(const WebRequest&) = delete;

    std::string method, address, body;
    List<WebPart> parts;
    float timeout = 0;  // seconds for the whole request; 0 for none
    void SetHeader(const std::string& name, const std::string& value);

    // Once only. Awaitable; or give a function to call.
    Result<> Send(std::function<void(WebRequest&)> done = {});
    void Abort();  // ends a running request as NoConnection, inside the call

    bool IsDone() const { return outcome_ != WebOutcome::Waiting; }
    bool Succeeded() const { return outcome_ == WebOutcome::Success; }
    WebOutcome Outcome() const { return outcome_; }
    const std::string& Error() const { return error_; }  // empty on success; "ssl" in it tells a refused certificate
    int Status() const { return status_; }               // 0 without an answer
    const std::string& Data() const { return data_; }    // the answer's bytes or text
    const std::string& FinalAddress() const { return finalAddress_; }  // after redirections
    std::string AnswerHeader(const std::string& name) const;           // empty when missing; any case
    float Progress() const;        // of the answer, 0 to 1; 0 while its length is unknown
    float UploadProgress() const;  // of the body
    long long Received() const;    // bytes so far

private:
    friend class WebWorker;
    struct Transfer;
    void Finish(Transfer& transfer);
    void Complete(WebOutcome outcome, const std::string& error);

    Pairs headers_;
    std::function<void(WebRequest&)> done_;
    Result<> finished_;
    std::shared_ptr<Transfer> transfer_;
    WebOutcome outcome_ = WebOutcome::Waiting;
    std::string error_, data_, finalAddress_;
    Pairs answerHeaders_;
    int status_ = 0;
};

// An address taken apart. Parts that the address leaves out are empty; the path is at least "/".
struct WebAddress {
    std::string scheme, user, password, host, port, path, query, fragment;

    WebAddress() = default;
    explicit WebAddress(const std::string& address);  // throws an Error for a broken address
    std::string Text() const;
    int Port() const;  // the scheme's own when none is given

    static std::string Escape(const std::string& text);  // for one value of a query or one name of a path
    static std::string Unescape(const std::string& text);
};

// The same address at the host of another one; scheme, port, path and query stay.
std::string WithHostOf(const std::string& address, const std::string& other);

}  // namespace engine
