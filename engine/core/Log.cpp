#include "engine/core/Log.h"

#include "engine/core/Signal.h"

#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>

#include <cstdio>
#include <cstdlib>
#include <map>
#include <memory>
#include <mutex>
#include <set>
#include <thread>
#include <vector>

namespace engine {
namespace {

const std::thread::id mainThread = std::this_thread::get_id();

constexpr int Depth = 48;
struct Stack {
    void* frames[Depth];
    int count = 0;
};
thread_local Stack thrown;  // where this thread threw last

// To find one name takes half a millisecond in a program of this size, and who fails often does so at one place.
std::string LineOf(void* frame) {
    static std::mutex& lock = *new std::mutex;
    static auto& known = *new std::map<void*, std::string>;
    std::lock_guard guard(lock);
    const auto [place, isNew] = known.try_emplace(frame);
    std::string& line = place->second;
    Dl_info info{};
    if (!isNew || !dladdr(frame, &info)) return line;
    if (info.dli_sname) return line = "  at " + Readable(info.dli_sname) + "\n";
    char offset[32];  // of this file alone: addr2line knows it
    std::snprintf(offset, sizeof offset, "+%#tx\n", static_cast<char*>(frame) - static_cast<char*>(info.dli_fbase));
    return line = std::string("  at ") + info.dli_fname + offset;
}

std::string Describe(const Stack& stack) {
    std::string text;
    for (int i = 2; i < stack.count; ++i) {  // beyond Here and who called it
        const std::string line = LineOf(stack.frames[i]);
        text += line;
        if (line == "  at main\n") break;
    }
    return text;
}

[[gnu::noinline]] Stack Here() {
    Stack stack;
    stack.count = backtrace(stack.frames, Depth);
    return stack;
}

struct Waiting {
    std::mutex mutex;
    std::vector<LogMessage> messages;
};
Waiting& FromOtherThreads() {
    static Waiting& waiting = *new Waiting;  // threads may still tell something while the program ends
    return waiting;
}

void Tell(const LogMessage& message) {
    static bool telling = false;
    if (telling) return;
    telling = true;
    Logged().Fire(message);
    telling = false;
}

void Write(LogMessage message) {
    static constexpr const char* kinds[] = {"", "warning: ", "error: ", "failed: ", "exception: "};
    std::fprintf(stderr, "%s%s\n%s", kinds[static_cast<int>(message.Kind)], message.Text.c_str(),
                 message.Stack.c_str());
    if (std::this_thread::get_id() == mainThread) return Tell(message);
    auto& waiting = FromOtherThreads();
    std::lock_guard lock(waiting.mutex);
    waiting.messages.push_back(std::move(message));
}

}  // namespace

void Log(std::string_view text) { Write({std::string(text), "", LogKind::Log}); }
void LogWarning(std::string_view text) { Write({std::string(text), "", LogKind::Warning}); }
void LogWarningOnce(const std::string& text) {
    static std::mutex& lock = *new std::mutex;
    static auto& told = *new std::set<std::string>;
    {
        std::lock_guard guard(lock);
        if (!told.insert(text).second) return;
    }
    LogWarning(text);
}
void LogError(std::string_view text) { Write({std::string(text), Describe(Here()), LogKind::Error}); }
void ThrowNone(const std::type_info& pointer) {  // since the class may be known by name alone
    std::string name = Readable(pointer.name());
    name.pop_back();
    throw std::logic_error("there is no " + name + " where one is used");
}

void Assert(bool condition, std::string_view text) {
    if (!condition) Write({std::string(text), Describe(Here()), LogKind::Assert});
}

std::string Readable(const char* mangled) {
    int status = 0;
    std::unique_ptr<char, void (*)(void*)> text(abi::__cxa_demangle(mangled, nullptr, nullptr, &status), std::free);
    return status == 0 ? text.get() : mangled;
}

void ReportException(std::string_view where, std::exception_ptr error) {
    const std::string place = Readable(std::string(where).c_str());
    const std::string stack = Describe(thrown);
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& exception) {
        Write({place + ": " + exception.what(), stack, LogKind::Exception});
    } catch (...) {
        Write({place + ": unknown exception", stack, LogKind::Exception});
    }
}

Signal<const LogMessage&>& Logged() {
    static Signal<const LogMessage&> logged;
    return logged;
}

void DeliverLogs() {
    auto& waiting = FromOtherThreads();
    std::vector<LogMessage> messages;
    {
        std::lock_guard lock(waiting.mutex);
        messages.swap(waiting.messages);
    }
    for (const LogMessage& message : messages) Tell(message);
}

}  // namespace engine

// Every throw passes here on its way to the runtime's own, so that the log can tell where it began.
extern "C" [[noreturn]] void __cxa_throw(void* exception, void* type, void (*destroy)(void*)) {
    engine::thrown = engine::Here();
    using Throw = void (*)(void*, void*, void (*)(void*));
    static const auto runtime = reinterpret_cast<Throw>(dlsym(RTLD_NEXT, "__cxa_throw"));
    runtime(exception, type, destroy);
    std::abort();
}
