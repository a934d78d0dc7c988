#pragma once
// Diagnostics of game code. The released game drops them all: calls cost no more than their arguments.

#include "engine/core/Text.h"

#include <cstddef>
#include <string>
#include <string_view>
#include <type_traits>

namespace framework {

class D {
public:
    template <class... A>
    static void Log(const A&...) {}
    template <class... A>
    static void Warning(const A&...) {}
    template <class... A>
    static void Error(const A&...) {}
    template <class... A>
    static void LogFormat(const A&...) {}
    template <class... A>
    static void WarningFormat(const A&...) {}
    template <class... A>
    static void ErrorFormat(const A&...) {}

    // For a console that shows markup: D::Format("{0} left", 3).Bold().Red().Log(). A later call wraps the earlier
    // ones.
    class LogPrettifier {
    public:
        explicit LogPrettifier(std::string text) : _text(std::move(text)) {}
        LogPrettifier& Bold() { return Brackets("<b>", "</b>"); }
        LogPrettifier& Italic() { return Brackets("<i>", "</i>"); }
        LogPrettifier& Red() { return Color("red"); }
        LogPrettifier& Yellow() { return Color("yellow"); }
        LogPrettifier& Orange() { return Color("orange"); }
        LogPrettifier& Blue() { return Color("blue"); }
        LogPrettifier& Green() { return Color("green"); }
        LogPrettifier& Color(const std::string& color) { return Brackets("<color=" + color + ">", "</color>"); }
        LogPrettifier& Size(int size) { return Brackets("<size=" + engine::ToText(size) + ">", "</size>"); }
        LogPrettifier& Brackets(const std::string& before, const std::string& after) {
            _text = before + _text + after;
            return *this;
        }
        const std::string& ToString() const { return _text; }
        void Log() const {}
        void Warning() const {}
        void Error() const {}
        static std::size_t BracketCount(std::string_view text);  // how many {0} it has to fill

    private:
        std::string _text;
    };

    // An absent value reads "Null".
    template <class... A>
    static LogPrettifier Plain(const A&... values) {
        std::string text;
        ((text += engine::Format("{0} ", OrNull(values))), ...);
        return LogPrettifier(std::move(text));
    }
    // With more or fewer values than the pattern has places, all are joined instead.
    template <class Pattern, class... A>
    static LogPrettifier Format(const Pattern& pattern, const A&... values) {
        if constexpr (std::is_convertible_v<const Pattern&, std::string_view>)
            if (LogPrettifier::BracketCount(pattern) == sizeof...(A))
                return LogPrettifier(engine::Format(pattern, OrNull(values)...));
        return Plain(pattern, values...);
    }

private:
    template <class T>
    static const T& OrNull(const T& value) {
        return value;
    }
    static const char* OrNull(const char* text) { return text ? text : "Null"; }
    static const char* OrNull(std::nullptr_t) { return "Null"; }
};

}  // namespace framework
