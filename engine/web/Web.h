#pragma once
#include "engine/core/Life.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

class Clock;
class Files;

using WebFields = std::vector<std::pair<std::string, std::string>>;

struct WebRequest {
    enum class Method { Get, Head, Post, Put };
    std::string Url;  // http, https, file:// inside the program's own folders, or ftp, which is spoken over TLS alone
    Method Kind = Method::Get;
    WebFields Headers;
    WebFields Form;              // posted URL-encoded
    std::string Upload;          // put there, by ftp
    std::string User, Password;  // of ftp; never a part of the address, which is logged
    std::string AppendTo;        // a file that takes the body in place of the answer
    float Timeout = 30;  // real seconds without a byte; an answer that trickles has twice that and a second for each KB
    std::int64_t Most = 64 << 20;  // bytes of a body; a longer one is refused
};

struct WebAnswer {
    enum class End { Answered, NoConnection, ProtocolError };  // an error status (400 and above) is a protocol error
    End Outcome = End::NoConnection;
    int Status = 0;
    std::string Error, Body;
    WebFields Headers;

    bool Ok() const { return Outcome == End::Answered; }
    std::string Header(std::string_view name) const;  // in any case; empty when absent
};

// A request on its way. Letting go of it changes nothing.
class WebCall {
public:
    virtual ~WebCall() = default;
    bool Done() const { return _done; }                  // answered or cancelled
    const WebAnswer& Answer() const { return _answer; }  // whole once done
    std::int64_t Received() const { return _received; }  // bytes of the body so far
    void Cancel();                                       // no answer will come; what a file has taken stays there

protected:
    friend class Web;
    WebAnswer _answer;
    std::int64_t _received = 0;
    bool _done = false;
};

// The answer comes exactly once, on the main thread, in a later frame.
class Web : public Trackable {
public:
    Web(const Clock& clock, Files& files);
    ~Web();

    using Listener = Callback<const WebAnswer&>;
    std::shared_ptr<WebCall> Send(WebRequest request, Listener answered = {});
    std::shared_ptr<WebCall> Get(std::string url, Listener answered = {}) {
        return Send({.Url = std::move(url)}, std::move(answered));
    }

    static std::string Escape(std::string_view text);  // RFC 3986: all but letters, digits and -._~

    // Addresses that begin so are answered here, without a network.
    void Serve(std::string prefix, std::function<WebAnswer(const WebRequest&)> answer);

    // For the program's loop.
    void BeginFrame();  // hands over what has arrived
    void SetConnected(bool connected) { _connected = connected; }
    void WaitForAnswers(bool wait) { _wait = wait; }  // each comes a frame after its request: such runs repeat exactly

private:
    struct Transfer;
    void Begin(Transfer& transfer);
    void Work();
    WebAnswer ReadFile(const std::string& url) const;

    const Clock& _clock;
    Files& _files;
    std::vector<std::pair<std::string, std::function<WebAnswer(const WebRequest&)>>> _served;
    std::vector<std::shared_ptr<Transfer>> _transfers;  // in the order of their requests
    void* _network = nullptr;
    bool _connected = true, _wait = false;
};

}  // namespace engine
