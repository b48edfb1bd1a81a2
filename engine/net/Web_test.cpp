/*
 * Runs real requests against a local server script and takes addresses apart without one. The
 * fixture starts the plain server once for its suite and keeps its address in base, which the web
 * tests build on; the certificate test starts a second server that speaks TLS. Requests mostly
 * pass through Wait, which sends and then waits for the outcome, or through Echo, which also
 * parses the answer, a JSON account of what the server received. The tests on release and awaiting
 * call Send themselves, because there the callback or the coroutine is the point.
 */
#include "engine/net/Web.h"

#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "tools/net/NodeScript.h"

using namespace engine;

namespace {
struct WebTest : ::testing::Test {
    static void SetUpTestSuite() {
        server = std::make_unique<NodeScript>("web-server.js");
        base = "http://127.0.0.1:" + server->Port();
    }
    static void TearDownTestSuite() { server.reset(); }

    // Sends the request, so a request may come through here or Echo only once. It is handed back
    // so that a temporary one stays held while its answer is read.
    static Shared<WebRequest> Wait(const Shared<WebRequest>& request) {
        request->Send();
        EXPECT_TRUE(WaitFor([&] { return request->IsDone(); }));
        return request;
    }
    static Json Echo(const Shared<WebRequest>& request) { return Json::Parse(Wait(request)->Data()); }

    inline static std::unique_ptr<NodeScript> server;
    inline static std::string base;
};
}  // namespace

TEST_F(WebTest, SendsEveryKindOfRequest) {
    auto get = WebRequest::GetWithBody(base + "/a?b=1", "{\"amount\":50}");
    // A header with an empty value must still reach the server, while an Expect header must not be
    // added unasked.
    get->SetHeader("Authorization", "");
    get->SetHeader("Content-Type", "application/json");
    Json echo = Echo(get);
    EXPECT_EQ(echo["method"].Text(), "GET");
    EXPECT_EQ(echo["url"].Text(), "/a?b=1");
    EXPECT_EQ(echo["body"].Text(), "{\"amount\":50}");
    EXPECT_TRUE(echo["headers"].Has("authorization"));
    EXPECT_FALSE(echo["headers"].Has("expect"));
    EXPECT_EQ(get->AnswerHeader("x-server"), "test");
    EXPECT_EQ(get->Error(), "");
    EXPECT_EQ(get->Progress(), 1);

    // Names and values are both escaped: a space becomes %20 and not a plus, & becomes %26, and é
    // goes out as its two UTF-8 bytes, C3 A9.
    EXPECT_EQ(Echo(WebRequest::PostForm(base, {{"a b", "1&2"}, {"c", "é"}}))["body"].Text(), "a%20b=1%262&c=%C3%A9");
    EXPECT_EQ(Echo(WebRequest::Post(base, ""))["method"].Text(), "POST");
    // A part without a file name carries no type line, so its value follows the blank line at
    // once.
    std::string parts =
        Echo(WebRequest::PostParts(base, {{"w", "512"}, {"image", "JPEG", "a.jpg", "image/jpeg"}}))["body"].Text();
    EXPECT_TRUE(parts.find("name=\"w\"\r\n\r\n512") != parts.npos) << parts;
    EXPECT_TRUE(parts.find("filename=\"a.jpg\"\r\nContent-Type: image/jpeg\r\n\r\nJPEG") != parts.npos) << parts;

    auto head = WebRequest::Head(base);
    EXPECT_TRUE(Wait(head)->Succeeded());
    EXPECT_EQ(head->Data(), "");
}

TEST_F(WebTest, TellsHowARequestEnded) {
    auto missing = Wait(WebRequest::Get(base + "/missing"));
    EXPECT_EQ(missing->Outcome(), WebOutcome::HttpError);
    EXPECT_EQ(missing->Status(), 404);
    EXPECT_EQ(missing->Data(), "no such page");
    EXPECT_NE(missing->Error(), "");

    // The request asks for /moved, but the echo shows the address that was fetched last.
    auto moved = WebRequest::Get(base + "/moved");
    EXPECT_EQ(Echo(moved)["url"].Text(), "/echo?moved");
    EXPECT_EQ(moved->FinalAddress(), base + "/echo?moved");

    auto slow = WebRequest::Get(base + "/silent");
    slow->timeout = 0.05f;
    EXPECT_EQ(Wait(slow)->Outcome(), WebOutcome::NoConnection);
    EXPECT_EQ(slow->Error(), "Request timeout");

    // Nothing answers, the scheme isn't a web one, or the text is no address: all three end
    // through the outcome with an error text.
    for (const char* address : {"http://127.0.0.1:1/", "file:///etc/hostname", "no address"}) {
        auto refused = Wait(WebRequest::Get(address));
        EXPECT_EQ(refused->Outcome(), WebOutcome::NoConnection) << address;
        EXPECT_NE(refused->Error(), "") << address;
    }
}

TEST_F(WebTest, EndsWithItsHolder) {
    int calls = 0;
    auto half = WebRequest::Get(base + "/half");
    half->Send([&](WebRequest&) { calls++; });
    // 500 bytes at a progress of 0.5 mean an announced length of 1000, so the transfer is surely
    // still running when Abort comes.
    EXPECT_TRUE(WaitFor([&] { return half->Received() == 500; }));
    EXPECT_FLOAT_EQ(half->Progress(), 0.5f);
    half->Abort();
    EXPECT_EQ(half->Outcome(), WebOutcome::NoConnection);
    EXPECT_EQ(calls, 1);

    auto released = WebRequest::Get(base);
    released->Send([&](WebRequest&) { calls++; });
    // Dropping the only holder must silence the callback. The wait for the next request gives a
    // wrong call time to show up in the count.
    released = {};
    auto last = WebRequest::Get(base);
    last->Send([&](WebRequest&) { last = {}; });  // a callback may let go of its own request
    EXPECT_TRUE(WaitFor([&] { return !last; }));
    EXPECT_EQ(calls, 1);
}

TEST_F(WebTest, IsAwaitable) {
    std::string method;
    // The address is taken by value because the coroutine reads it after the caller's expression
    // may have ended; method points to a local that outlives the wait.
    auto flow = [](std::string address, std::string* method) -> Routine {
        auto request = WebRequest::Get(address);
        co_await request->Send();
        *method = Json::Parse(request->Data())["method"].Text();
    };
    flow(base, &method).Start();
    EXPECT_TRUE(WaitFor([&] { return !method.empty(); }));
    EXPECT_EQ(method, "GET");
}

TEST_F(WebTest, ChecksCertificates) {
    TestCertificate certificate;
    NodeScript secure("web-server.js", {"tls", certificate.folder});
    std::string address = "https://127.0.0.1:" + secure.Port();
    auto refused = Wait(WebRequest::Get(address));
    EXPECT_EQ(refused->Outcome(), WebOutcome::NoConnection);
    EXPECT_TRUE(refused->Error().find("ssl") != std::string::npos) << refused->Error();
    // Trust comes after the refusal, and a new request is needed since one can be sent only once.
    certificate.Trust();
    EXPECT_TRUE(Wait(WebRequest::Get(address))->Succeeded());
}

TEST(WebAddress, ComesApartAndTogether) {
    std::string whole = "https://user@files.example.com:8443/a/b.json?c=d%20e#f";
    WebAddress address(whole);
    EXPECT_EQ(address.host, "files.example.com");
    EXPECT_EQ(address.Port(), 8443);
    EXPECT_EQ(address.path, "/a/b.json");
    EXPECT_EQ(address.query, "c=d%20e");
    EXPECT_EQ(address.Text(), whole);
    // Only the host is taken from the second address; its http scheme and its path are ignored.
    EXPECT_EQ(WithHostOf(whole, "http://other.example.org/x"),
              "https://user@other.example.org:8443/a/b.json?c=d%20e#f");
    EXPECT_EQ(WebAddress("wss://a.b").Port(), 443);
    EXPECT_THROW(WebAddress("http://"), Error);
    EXPECT_EQ(WebAddress::Unescape(WebAddress::Escape("100% é&=")), "100% é&=");
}
