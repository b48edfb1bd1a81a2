/*
 * Sends HTTP requests through libcurl on one worker thread, and takes addresses apart and puts
 * them together. WebRequest::Send copies the request into a Transfer that both threads share; the
 * worker starts it, drives it along with the others and fills in the answer. End then posts to the
 * main thread, where Finish takes the answer over and Complete calls the callback. Only the main
 * thread touches a Transfer's owner: an aborted or released request clears it, and a late answer
 * then goes nowhere. Progress and cancelling pass through atomics while a transfer runs.
 */
#include "engine/net/Web.h"

#include <curl/curl.h>

#include <atomic>
#include <cstring>
#include <mutex>
#include <thread>

#include "base/Base.h"
#include "base/MainThread.h"

namespace engine {

// What the main thread and the worker share about one request. The worker fills the answer, then hands it over.
struct WebRequest::Transfer {
    Ptr<WebRequest> owner = nullptr;  // main thread only; none once the request was released or aborted

    std::string method, address, body;
    List<WebPart> parts;
    WebRequest::Pairs headers;
    float timeout = 0;

    // Set by the request's side, read by the worker between rounds and in the progress callback.
    std::atomic<bool> cancelled = false;
    std::atomic<long long> received = 0, expected = 0, sent = 0, toSend = 0;

    // Created by the worker in Start; the pointers stay null if the request is cancelled before
    // that.
    CURL* easy = nullptr;
    curl_slist* list = nullptr;
    curl_mime* mime = nullptr;
    // curl writes into this buffer during the transfer, so it has to live as long as the handle.
    char errorText[CURL_ERROR_SIZE] = "";
    CURLcode code = CURLE_OK;
    long status = 0;
    std::string data, finalAddress;
    WebRequest::Pairs answerHeaders;

    // The handle goes first because it still refers to the list and the parts. The other two calls
    // accept null.
    ~Transfer() {
        if (easy) curl_easy_cleanup(easy);
        curl_mime_free(mime);
        curl_slist_free_all(list);
    }
};

// One thread moves all transfers; it only touches what Transfer holds.
class WebWorker {
public:
    using Transfer = WebRequest::Transfer;

    static WebWorker& Get() {
        static WebWorker worker;
        return worker;
    }

    void Add(std::shared_ptr<Transfer> transfer) {
        {
            std::lock_guard lock(mutex_);
            added_.push_back(std::move(transfer));
        }
        // Ends the worker's poll, which could otherwise sleep for up to a second before it notices
        // the transfer.
        curl_multi_wakeup(multi_);
    }
    void Wake() { curl_multi_wakeup(multi_); }

private:
    WebWorker() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi_ = curl_multi_init();
        thread_ = std::thread([this] { Run(); });
    }
    // The order matters: stop and wake, wait for the thread, and only then touch running_, which
    // was the worker's own. The handles leave multi_ before clear() lets go of their transfers.
    ~WebWorker() {
        stopped_ = true;
        Wake();
        thread_.join();
        for (auto& transfer : running_) curl_multi_remove_handle(multi_, transfer->easy);
        running_.clear();
        curl_multi_cleanup(multi_);
    }

    void Run() {
        while (!stopped_) {
            std::vector<std::shared_ptr<Transfer>> added;
            {
                std::lock_guard lock(mutex_);
                // The swap keeps the lock short: Start runs without it, so Add doesn't have to
                // wait for curl.
                added.swap(added_);
            }
            for (auto& transfer : added) Start(transfer);
            std::erase_if(running_, [this](auto& transfer) {
                if (transfer->cancelled) curl_multi_remove_handle(multi_, transfer->easy);
                return transfer->cancelled.load();
            });
            int active = 0, left = 0;
            curl_multi_perform(multi_, &active);
            while (CURLMsg* message = curl_multi_info_read(multi_, &left)) {
                // End removes the handle, which makes the message invalid; both values are
                // therefore passed as copies.
                if (message->msg == CURLMSG_DONE) End(message->easy_handle, message->data.result);
            }
            // Sleeps until a socket is ready, one of curl's timers is due, somebody wakes it or a
            // second has passed.
            curl_multi_poll(multi_, nullptr, 0, 1000, nullptr);
        }
    }

    void Start(const std::shared_ptr<Transfer>& transfer) {
        if (transfer->cancelled) return;
        CURL* easy = transfer->easy = curl_easy_init();
        // curl reads the value as the type that the option expects, without conversion. Hence the
        // L and curl_off_t in the calls below.
        auto set = [easy](CURLoption option, auto value) { curl_easy_setopt(easy, option, value); };
        set(CURLOPT_URL, transfer->address.c_str());
        set(CURLOPT_PROTOCOLS_STR, "http,https");
        set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        set(CURLOPT_FOLLOWLOCATION, 1L);
        set(CURLOPT_MAXREDIRS, 10L);
        set(CURLOPT_NOSIGNAL, 1L);
        set(CURLOPT_ACCEPT_ENCODING, "");
        set(CURLOPT_ERRORBUFFER, transfer->errorText);
        set(CURLOPT_TIMEOUT_MS, long(transfer->timeout * 1000));
        // As OpenSSL's own programs do: a developer's certificates may stand in a file of their own.
        if (const char* file = std::getenv("SSL_CERT_FILE")) set(CURLOPT_CAINFO, file);

        // An empty "Expect" sends the body at once instead of asking first.
        transfer->list = curl_slist_append(transfer->list, "Expect:");
        for (auto& [name, value] : transfer->headers) {
            // curl takes "Name;" for a header with an empty value, while "Name:" would remove the
            // header.
            std::string line = value.empty() ? name + ";" : name + ": " + value;
            transfer->list = curl_slist_append(transfer->list, line.c_str());
        }
        set(CURLOPT_HTTPHEADER, transfer->list);

        // The first match decides: parts, then HEAD, then a body. A POST without a body still
        // takes the third branch and sends a size of 0; a plain GET matches nothing, being curl's
        // default.
        if (!transfer->parts.Empty()) {
            transfer->mime = curl_mime_init(easy);
            for (auto& part : transfer->parts) {
                curl_mimepart* piece = curl_mime_addpart(transfer->mime);
                curl_mime_name(piece, part.name.c_str());
                // curl copies the data by its length, so a part may contain zero bytes.
                curl_mime_data(piece, part.data.data(), part.data.size());
                if (!part.fileName.empty()) curl_mime_filename(piece, part.fileName.c_str());
                if (!part.type.empty()) curl_mime_type(piece, part.type.c_str());
            }
            set(CURLOPT_MIMEPOST, transfer->mime);
        } else if (transfer->method == "HEAD") {
            set(CURLOPT_NOBODY, 1L);
        } else if (transfer->method == "POST" || !transfer->body.empty()) {
            set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(transfer->body.size()));
            set(CURLOPT_POSTFIELDS, transfer->body.data());
            // POSTFIELDS turns the request into a POST; this replaces only the method's name, so a
            // GET can carry a body. curl doesn't copy that body, the Transfer has to keep it.
            if (transfer->method != "POST") set(CURLOPT_CUSTOMREQUEST, transfer->method.c_str());
        }

        set(CURLOPT_WRITEDATA, transfer.get());
        set(
            CURLOPT_WRITEFUNCTION, +[](char* data, size_t size, size_t count, void* target) -> size_t {
                // curl treats a returned count other than the full one as a failed write. The plus
                // before the lambda makes it a plain function pointer, which a C call with
                // variable arguments needs.
                static_cast<Transfer*>(target)->data.append(data, size * count);
                return size * count;
            });
        set(CURLOPT_HEADERDATA, transfer.get());
        set(
            CURLOPT_HEADERFUNCTION, +[](char* data, size_t size, size_t count, void* target) -> size_t {
                ReadHeader(*static_cast<Transfer*>(target), std::string_view(data, size * count));
                return size * count;
            });
        set(CURLOPT_NOPROGRESS, 0L);
        set(CURLOPT_XFERINFODATA, transfer.get());
        set(
            CURLOPT_XFERINFOFUNCTION,
            +[](void* target, curl_off_t expected, curl_off_t received, curl_off_t toSend, curl_off_t sent) -> int {
                // curl passes 0 for a total it doesn't know, and Progress then stays at 0 until
                // the end.
                auto& transfer = *static_cast<Transfer*>(target);
                transfer.expected = expected;
                transfer.received = received;
                transfer.toSend = toSend;
                transfer.sent = sent;
                // A value other than 0 makes curl stop the transfer. It still goes through End
                // then, but the posted function finds no owner.
                return transfer.cancelled ? 1 : 0;
            });
        running_.push_back(transfer);
        curl_multi_add_handle(multi_, easy);
    }

    // Gets one line at a time. "Content-Type: text/html" with its line break is stored as
    // Content-Type and text/html; the blank line that closes the headers has no colon and is
    // skipped. A status line discards what came before, so the last answer's headers and body
    // remain.
    static void ReadHeader(Transfer& transfer, std::string_view line) {
        if (line.starts_with("HTTP/")) {  // another answer begins, after a redirection
            transfer.answerHeaders.Clear();
            transfer.data.clear();
            return;
        }
        auto colon = line.find(':');
        if (colon == line.npos) return;
        auto value = line.substr(colon + 1);
        while (!value.empty() && std::strchr(" \t\r\n", value.front())) value.remove_prefix(1);
        while (!value.empty() && std::strchr(" \t\r\n", value.back())) value.remove_suffix(1);
        transfer.answerHeaders.Add({std::string(line.substr(0, colon)), std::string(value)});
    }

    void End(CURL* easy, CURLcode code) {
        curl_multi_remove_handle(multi_, easy);
        auto found =
            std::find_if(running_.begin(), running_.end(), [&](auto& transfer) { return transfer->easy == easy; });
        // Keeps the transfer alive while it leaves running_.
        std::shared_ptr<Transfer> transfer = *found;
        running_.erase(found);
        transfer->code = code;
        curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &transfer->status);
        // The text belongs to the handle, hence the copy into finalAddress.
        const char* address = nullptr;
        curl_easy_getinfo(easy, CURLINFO_EFFECTIVE_URL, &address);
        transfer->finalAddress = address ? address : "";
        // The worker leaves the transfer alone from here on. The owner is examined when the
        // function runs, not now, because the request may be released in between.
        MainThread::Post([transfer] {
            if (transfer->owner) transfer->owner->Finish(*transfer);
        });
    }

    CURLM* multi_ = nullptr;
    // Guards added_ alone; running_ belongs to the worker until its thread has been joined.
    std::mutex mutex_;
    std::vector<std::shared_ptr<Transfer>> added_, running_;
    std::atomic<bool> stopped_ = false;
    std::thread thread_;
};

Shared<WebRequest> WebRequest::Get(const std::string& address) { return New<WebRequest>("GET", address); }
Shared<WebRequest> WebRequest::Head(const std::string& address) { return New<WebRequest>("HEAD", address); }

Shared<WebRequest> WebRequest::GetWithBody(const std::string& address, const std::string& body) {
    auto request = Get(address);
    request->body = body;
    return request;
}

Shared<WebRequest> WebRequest::Post(const std::string& address, const std::string& body) {
    auto request = New<WebRequest>("POST", address);
    request->body = body;
    return request;
}

// Names and values are escaped before joining, so their own separators survive: the field "a b"
// with the value "1&2" becomes a%20b=1%262. curl labels such a body as a URL-encoded form unless a
// header says otherwise.
Shared<WebRequest> WebRequest::PostForm(const std::string& address, const Pairs& fields) {
    std::string body;
    for (auto& [name, value] : fields) {
        if (!body.empty()) body += '&';
        body += WebAddress::Escape(name) + "=" + WebAddress::Escape(value);
    }
    return Post(address, body);
}

Shared<WebRequest> WebRequest::PostParts(const std::string& address, const List<WebPart>& parts) {
    auto request = New<WebRequest>("POST", address);
    request->parts = parts;
    return request;
}

WebRequest::WebRequest(const std::string& method, const std::string& address) : method(method), address(address) {}

// Releasing a request cancels it without calling its callback: with the owner gone, an answer that
// is already posted is dropped.
WebRequest::~WebRequest() {
    if (!transfer_) return;
    transfer_->owner = nullptr;
    transfer_->cancelled = true;
    WebWorker::Get().Wake();
}

void WebRequest::SetHeader(const std::string& name, const std::string& value) {
    // A line break would end this header and begin another one. The check covers the name as well
    // as the value.
    if ((name + value).find_first_of("\r\n") != std::string::npos)
        throw ::Error("a header can't hold a line break: " + name);
    headers_.Add({name, value});
}

Result<> WebRequest::Send(std::function<void(WebRequest&)> done) {
    // transfer_ stays set after the end, so a finished request can't be sent again either.
    if (transfer_ || IsDone()) throw ::Error("a web request can be sent only once: " + address);
    done_ = std::move(done);
    transfer_ = std::make_shared<Transfer>();
    transfer_->owner = this;
    transfer_->method = method;
    transfer_->address = address;
    transfer_->body = body;
    transfer_->parts = parts;
    transfer_->headers = headers_;
    transfer_->timeout = timeout;
    // Comes last, because the worker may read the transfer from here on.
    WebWorker::Get().Add(transfer_);
    return finished_;
}

// Does nothing before Send or after the end. Otherwise the callback runs inside this call, and
// clearing the owner first keeps Finish from completing the request a second time.
void WebRequest::Abort() {
    if (!transfer_ || IsDone()) return;
    transfer_->owner = nullptr;
    transfer_->cancelled = true;
    WebWorker::Get().Wake();
    Complete(WebOutcome::NoConnection, "Request aborted");
}

void WebRequest::Finish(Transfer& transfer) {
    // Taken over whatever the outcome, so the page that came with an HTTP error can still be read.
    data_ = std::move(transfer.data);
    answerHeaders_ = std::move(transfer.answerHeaders);
    finalAddress_ = transfer.finalAddress;
    status_ = int(transfer.status);
    if (transfer.code == CURLE_OK) {
        // A status below 400 counts as success: 204 does, while 404 gives "HTTP error 404".
        if (status_ < 400) return Complete(WebOutcome::Success, "");
        return Complete(WebOutcome::HttpError, "HTTP error " + std::to_string(status_));
    }
    // curl's detailed text is preferred; it can be empty, and then the general one for the code
    // serves.
    std::string why = transfer.errorText[0] ? transfer.errorText : curl_easy_strerror(transfer.code);
    switch (transfer.code) {
        case CURLE_OPERATION_TIMEDOUT:
            why = "Request timeout";
            break;
        case CURLE_SSL_CONNECT_ERROR:
        case CURLE_SSL_CERTPROBLEM:
        case CURLE_SSL_CIPHER:
        case CURLE_SSL_CACERT_BADFILE:
        case CURLE_SSL_ISSUER_ERROR:
        case CURLE_SSL_PINNEDPUBKEYNOTMATCH:
        case CURLE_SSL_INVALIDCERTSTATUS:
        case CURLE_PEER_FAILED_VERIFICATION:
            // The prefix lets a caller tell certificate and TLS trouble from other connection
            // failures, which share the same outcome.
            why = "ssl: " + why;
            break;
        default:
            break;
    }
    Complete(WebOutcome::NoConnection, why);
}

// The outcome is stored first so that the callback can read it. Moving the callback out frees what
// it captured as soon as it has run, and finished_ completes only after that.
void WebRequest::Complete(WebOutcome outcome, const std::string& error) {
    outcome_ = outcome;
    error_ = error;
    auto self = shared_from_this();  // the callback may release the request
    if (auto done = std::move(done_)) Guard("web request", [&] { done(*this); });
    finished_.Complete();
}

// Ignores case and returns the first match. A missing header and an empty one look the same to the
// caller.
std::string WebRequest::AnswerHeader(const std::string& name) const {
    for (auto& [header, value] : answerHeaders_) {
        if (strcasecmp(header.c_str(), name.c_str()) == 0) return value;
    }
    return "";
}

float WebRequest::Progress() const {
    if (IsDone()) return 1;
    // Without a known size there is no fraction to give. With 50 of 200 bytes the result is 0.25;
    // the cap covers counters that are read one after the other while the worker changes them.
    if (!transfer_ || transfer_->expected <= 0) return 0;
    return std::min(1.0f, float(double(transfer_->received) / double(transfer_->expected)));
}

float WebRequest::UploadProgress() const {
    if (IsDone()) return 1;
    // A request without a body has nothing to send and stays at 0 until it is done.
    if (!transfer_ || transfer_->toSend <= 0) return 0;
    return std::min(1.0f, float(double(transfer_->sent) / double(transfer_->toSend)));
}

long long WebRequest::Received() const { return transfer_ ? transfer_->received.load() : 0; }

WebAddress::WebAddress(const std::string& address) {
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> url(curl_url(), curl_url_cleanup);
    // The flag admits schemes that curl itself can't transfer, such as ws and wss where its build
    // lacks them.
    if (CURLUcode code = curl_url_set(url.get(), CURLUPART_URL, address.c_str(), CURLU_NON_SUPPORT_SCHEME)) {
        throw Error(std::string("broken address (") + curl_url_strerror(code) + "): " + address);
    }
    // A part that the address lacks leaves text null and becomes an empty string. Without flags
    // curl neither decodes escapes nor fills in a default port, so Text can write the parts back
    // as they are.
    auto part = [&](CURLUPart which) {
        char* text = nullptr;
        curl_url_get(url.get(), which, &text, 0);
        std::string result = text ? text : "";
        curl_free(text);
        return result;
    };
    scheme = part(CURLUPART_SCHEME);
    user = part(CURLUPART_USER);
    password = part(CURLUPART_PASSWORD);
    host = part(CURLUPART_HOST);
    port = part(CURLUPART_PORT);
    path = part(CURLUPART_PATH);
    query = part(CURLUPART_QUERY);
    fragment = part(CURLUPART_FRAGMENT);
}

std::string WebAddress::Text() const {
    // Separators are written only for parts that aren't empty, so a bare "?" or "#" at the end is
    // lost.
    std::string text = scheme + "://";
    if (!user.empty()) text += user + (password.empty() ? "" : ":" + password) + "@";
    text += host;
    if (!port.empty()) text += ":" + port;
    text += path;
    if (!query.empty()) text += "?" + query;
    if (!fragment.empty()) text += "#" + fragment;
    return text;
}

int WebAddress::Port() const {
    // A port in the address wins: 8080 is used even with https, which alone would give 443.
    if (!port.empty()) return std::atoi(port.c_str());
    return scheme == "https" || scheme == "wss" ? 443 : 80;
}

std::string WebAddress::Escape(const std::string& text) {
    std::string result;
    for (unsigned char sign : text) {
        // strchr also finds the zero that ends its string, so a zero byte has to be ruled out
        // first. The unsigned type keeps bytes above 127 valid for isalnum.
        if (std::isalnum(sign) || (sign && std::strchr("-._~", sign))) {
            result += char(sign);
        } else {
            // Room for the percent sign, two digits and the closing zero: a space becomes %20, and
            // é in UTF-8 becomes %C3%A9.
            char code[4];
            std::snprintf(code, sizeof code, "%%%02X", sign);
            result += code;
        }
    }
    return result;
}

std::string WebAddress::Unescape(const std::string& text) {
    std::string result;
    for (size_t i = 0; i < text.size(); i++) {
        // Both digits must exist, so "100%" stays as it is, while "%41%" becomes "A%". A plus sign
        // isn't turned into a space.
        if (text[i] == '%' && i + 2 < text.size() && std::isxdigit((unsigned char)text[i + 1]) &&
            std::isxdigit((unsigned char)text[i + 2])) {
            result += char(std::stoi(text.substr(i + 1, 2), nullptr, 16));
            i += 2;
        } else {
            result += text[i];
        }
    }
    return result;
}

std::string WithHostOf(const std::string& address, const std::string& other) {
    WebAddress result(address);
    // Just the host is replaced; the scheme, port, path and the rest stay those of the first
    // address.
    result.host = WebAddress(other).host;
    return result.Text();
}

}  // namespace engine
