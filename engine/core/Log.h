#pragma once
// The program's log. Engine and game write to it; the console, crash reports and tests read it.

#include <exception>
#include <string>
#include <string_view>
#include <utility>

namespace engine {

template <class... A>
class Signal;

enum class LogKind { Log, Warning, Error, Assert, Exception };

struct LogMessage {
    std::string Text, Stack;  // a stack only for errors, failed assertions and exceptions
    LogKind Kind = LogKind::Log;
};

void Log(std::string_view text);
void LogWarning(std::string_view text);
void LogWarningOnce(const std::string& text);  // however often that comes up
void LogError(std::string_view text);
void Assert(bool condition, std::string_view text);  // a false one is logged, and the program goes on

// "ui::ShopPanel" from what the compiler calls it.
std::string Readable(const char* mangled);

// An exception out of a call into the game: to the log with its place and the stack that threw it; the frame goes on.
void ReportException(std::string_view where, std::exception_ptr error);

// Every call from the engine into the game goes through this, by itself.
template <class Call>
void Guarded(std::string_view where, Call&& call) {
    try {
        std::forward<Call>(call)();
    } catch (...) {
        ReportException(where, std::current_exception());
    }
}

// Fires for each message, on the main thread. What other threads log arrives at the next frame's start, and what a
// listener logs doesn't fire it again.
Signal<const LogMessage&>& Logged();
void DeliverLogs();  // for the frame's start

}  // namespace engine
