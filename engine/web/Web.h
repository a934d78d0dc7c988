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
    enum class Method { Get, Head, Post };
    std::string Url;  // http, https, or file:// inside the program's own folders
    Method Kind = Method::Get;
    WebFields Headers;
    WebFields Form;        // posted URL-encoded
    std::string AppendTo;  // a file that takes the body in place of the answer
    float Timeout = 30;    // real seconds without a byte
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
    bool Done() const;                // its answer has been handed over, or it was cancelled
    const WebAnswer& Answer() const;  // meaningful once done
    std::int64_t Received() const;    // bytes of the body so far
    void Cancel();                    // no answer will come

    struct State;
    WebCall() = default;
    explicit WebCall(std::shared_ptr<State> state) : _state(std::move(state)) {}

private:
    std::shared_ptr<State> _state;
};

// The answer comes exactly once, on the main thread, in a later frame.
class Web : public Trackable {
public:
    Web(Clock& clock, Files& files);
    ~Web();

    using Listener = Callback<const WebAnswer&>;
    WebCall Send(WebRequest request, Listener answered = {});
    WebCall Get(std::string url, Listener answered = {}) { return Send({.Url = std::move(url)}, std::move(answered)); }

    static std::string Escape(std::string_view text);  // RFC 3986: all but letters, digits and -._~

    // Addresses that begin so are answered here, without a network.
    void Serve(std::string prefix, std::function<WebAnswer(const WebRequest&)> answer);

    // For the program's loop.
    void BeginFrame();  // hands over what has arrived
    void WaitForAnswers(bool wait) {
        _wait = wait;
    }  // each due in the frame after its request: runs that repeat exactly

private:
    struct Transfers;
    std::unique_ptr<Transfers> _transfers;
    bool _wait = false;
};

}  // namespace engine
