/*
 * Checks a web client that is driven by frames, against a local server, handlers registered for a
 * prefix, and files. A request goes out through Send or Get, and its listener is called from a
 * later BeginFrame with the outcome, status, headers and body. The fixture's Ask covers one such
 * round; the last test looks at listeners that must not be called.
 */
#include "engine/web/Web.h"

#include "engine/time/Clock.h"
#include "tests/engine/web/TestServer.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

#include <optional>

using namespace engine;

namespace {

// Extra headers must each bring their own line end, because the blank line that closes the head
// follows them directly.
std::string Respond(const std::string& status, const std::string& body, const std::string& headers = "") {
    return "HTTP/1.1 " + status + "\r\nContent-Length: " + std::to_string(body.size()) + "\r\nConnection: close\r\n" +
           headers + "\r\n" + body;
}

struct WebTest : testing::Test, Trackable {
    TestFolder folder;
    Files files{folder.Parts()};
    Clock clock;
    std::optional<Web> web{std::in_place, clock, files};
    std::vector<WebAnswer> answers;

    void SetUp() override { web->WaitForAnswers(true); }
    void Frame() {
        clock.Advance(0.1);
        web->BeginFrame();
    }
    // The first BeginFrame comes without an advance of the clock, so it still belongs to the frame
    // of the request and must not deliver. The next frame has to deliver, and one more shows that
    // the answer isn't told twice. WaitForAnswers in SetUp is what lets one frame suffice.
    WebAnswer Ask(WebRequest request) {
        const auto before = answers.size();
        auto call =
            web->Send(std::move(request), {this, [this](const WebAnswer& answer) { answers.push_back(answer); }});
        web->BeginFrame();
        EXPECT_EQ(before, answers.size()) << "in the frame of the request";
        Frame();
        EXPECT_TRUE(call->Done());
        Frame();
        EXPECT_EQ(before + 1, answers.size());
        return answers.back();
    }
};
using Ends = WebAnswer::End;
using Method = WebRequest::Method;
struct Owner : Trackable {};

}  // namespace

TEST_F(WebTest, SendsHeadersAndFormsAndTellsWhatCameBack) {
    std::string heard;
    TestServer server([&](const std::string& request) {
        heard = request;
        return request.starts_with("GET /moved") ? Respond("302 Found", "", "Location: /\r\nX-Old: 1\r\n")
                                                 : Respond("201 Created", "hello", "X-Mark: a b \r\n");
    });
    WebAnswer answer = Ask({.Url = server.Url() + "moved", .Headers = {{"X-Asked", "yes"}}});
    EXPECT_EQ(Ends::Answered, answer.Outcome);
    EXPECT_EQ(201, answer.Status);
    EXPECT_EQ("hello", answer.Body);
    EXPECT_EQ("a b", answer.Header("x-mark"));
    // This header came with the redirect; the answer carries those of the final response alone.
    EXPECT_EQ("", answer.Header("X-Old"));
    EXPECT_NE(heard.npos, heard.find("X-Asked: yes\r\n"));

    Ask({.Url = server.Url(), .Kind = Method::Post, .Form = {{"name", "A&B=\xd0\xb6 ~"}, {"other", ""}}});
    EXPECT_TRUE(heard.starts_with("POST /"));
    // Spaces become %20 and not a plus, the tilde stays as it is, and a field without a value
    // keeps its name and equals sign.
    EXPECT_TRUE(heard.ends_with("\r\n\r\nname=A%26B%3D%D0%B6%20~&other="));
    EXPECT_NE(heard.npos, heard.find("application/x-www-form-urlencoded"));

    answer = Ask({.Url = server.Url(), .Kind = Method::Head});
    EXPECT_TRUE(heard.starts_with("HEAD /"));
    EXPECT_EQ("5", answer.Header("Content-Length"));
    EXPECT_EQ("", answer.Body);
}

TEST_F(WebTest, EachEndIsTold) {
    TestServer server([](const std::string& request) {
        if (request.starts_with("GET /loop")) return Respond("302 Found", "", "Location: /loop\r\n");
        if (request.starts_with("GET /file")) return Respond("302 Found", "", "Location: file:///etc/hostname\r\n");
        if (request.starts_with("GET /hang")) return std::string();
        if (request.starts_with("GET /trickle")) return Respond("200 OK", std::string(1000, 'x'));
        if (request.starts_with("GET /cut")) return std::string("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nshort");
        return Respond("404 Not Found", "no");
    });
    web->Serve("local://", [](const WebRequest& request) {
        return WebAnswer{.Outcome = Ends::Answered, .Status = 200, .Body = request.Url};
    });
    files.Write(folder.Path("saves/a b.txt"), "mine");
    // The status is the last one received, even if the request failed afterwards: cut has its 200
    // but 5 of 100 bytes, while hang got no head and has 0. The loop and the redirect to a file
    // keep their 302, since neither is followed to an answer.
    const std::tuple<std::string, Ends, int> cases[] = {
        {server.Url() + "absent", Ends::ProtocolError, 404},
        {server.Url() + "loop", Ends::ProtocolError, 302},
        {server.Url() + "file", Ends::ProtocolError, 302},
        {server.Url() + "cut", Ends::NoConnection, 200},
        {server.Url() + "hang", Ends::NoConnection, 0},
        {server.Url() + "trickle", Ends::NoConnection, 200},
        {"http://127.0.0.1:1/", Ends::NoConnection, 0},
        {"gopher://127.0.0.1/", Ends::ProtocolError, 0},
        {"", Ends::ProtocolError, 0},
        {"local://x", Ends::Answered, 200},
        {"file://" + folder.Path("saves/a%20b.txt"), Ends::Answered, 200},
        {"file://" + folder.Path("saves/absent"), Ends::ProtocolError, 404},
        {"file:///etc/hostname", Ends::ProtocolError, 403},
    };
    for (const auto& [url, end, status] : cases) {
        // The limit covers the whole transfer and not just silence: 1000 bytes at 20 ms each would
        // take 20 s, though they keep coming.
        const WebAnswer answer = Ask({.Url = url, .Timeout = 1});
        EXPECT_EQ(end, answer.Outcome) << url << " " << answer.Error;
        EXPECT_EQ(status, answer.Status) << url;
        EXPECT_EQ(end == Ends::Answered, answer.Error.empty()) << url;
    }
    web->SetConnected(false);
    EXPECT_EQ(Ends::NoConnection, Ask({.Url = server.Url()}).Outcome);
    EXPECT_EQ("mine", Ask({.Url = "file://" + folder.Path("saves/a%20b.txt")}).Body);
}

TEST_F(WebTest, AFileTakesTheRestOfWhatItHas) {
    const std::string whole(300'000, 'w');
    bool ranges = true;
    TestServer server([&](const std::string& request) {
        const auto at = request.find("Range: bytes=");
        if (request.starts_with("GET /gone")) return Respond("404 Not Found", "error page");
        return at != request.npos && ranges
                   ? Respond("206 Partial Content", whole.substr(std::stoul(request.substr(at + 13))))
                   : Respond("200 OK", whole);
    });
    const std::string file = folder.Path("cache/archive");
    // With ranges the server sends the missing 299,000 bytes, which are appended. Without them it
    // answers 200 with the whole, which has to replace the first 1000 bytes, or the file would end
    // up 301,000 long.
    for (bool serves : {true, false}) {
        ranges = serves;
        files.Write(file, whole.substr(0, 1000));
        const WebAnswer answer = Ask({.Url = server.Url(), .Headers = {{"Range", "bytes=1000-"}}, .AppendTo = file});
        EXPECT_TRUE(answer.Ok());
        EXPECT_EQ("", answer.Body);
        EXPECT_EQ(whole, files.Read(file));
    }
    files.Write(folder.Path("saves/whole"), whole);
    files.Write(file, whole.substr(0, 1000));
    Ask({.Url = "file://" + folder.Path("saves/whole"), .Headers = {{"Range", "bytes=1000-"}}, .AppendTo = file});
    EXPECT_EQ(whole, files.Read(file));
    // A failed answer goes to the body and not into the file, which would otherwise have an error
    // page at its end.
    EXPECT_EQ("error page", Ask({.Url = server.Url() + "gone", .AppendTo = file}).Body);
    EXPECT_EQ(whole, files.Read(file));
}

TEST_F(WebTest, NobodyHearsOfWhatWasCancelledOrOfAnOwnerThatIsGone) {
    TestServer server([](const std::string&) { return Respond("200 OK", "x"); });
    int heard = 0;
    auto listener = [&](const WebAnswer&) { ++heard; };
    auto owner = std::make_unique<Owner>();
    web->Get(server.Url(), {owner.get(), listener});
    owner.reset();
    auto cancelled = web->Get(server.Url(), {this, listener});
    cancelled->Cancel();
    // The callback sends another request while answers are being handed out. That one must wait
    // for the following frame, so the count is still 0 after the first and 1 after the second.
    auto first = web->Get(server.Url(), {this, [&](const WebAnswer&) { web->Get(server.Url(), {this, listener}); }});
    Frame();
    EXPECT_TRUE(first->Done());
    EXPECT_EQ(0, heard);
    Frame();
    EXPECT_EQ(1, heard);
    auto left = web->Get(server.Url());
    web.reset();
    // The call object outlives the client, and a request cut off that way doesn't count as done.
    EXPECT_FALSE(left->Done());
}
