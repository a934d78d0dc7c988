#pragma once
// Diagnostics of game code. The released game drops them all: calls cost no more than their arguments.

#include "engine/core/Text.h"

#include <optional>
#include <string>
#include <vector>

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
        static int BracketCount(std::string_view text);

    private:
        std::string _text;
    };

    // An absent value, such as a null text, reads "Null".
    class Value {
    public:
        Value(std::nullptr_t) {}
        Value(const char* text) : _isText(true) {
            if (text) _value = text;
        }
        Value(const std::string& text) : _value(text), _isText(true) {}
        template <class T>
        requires requires(const T& value) { engine::ToText(value); }
        Value(const T& value) : _value(engine::ToText(value)) {}
        const std::optional<std::string>& Text() const { return _value; }
        bool IsText() const { return _isText; }

    private:
        std::optional<std::string> _value;
        bool _isText = false;
    };
    template <class... A>
    static LogPrettifier Plain(const A&... values) {
        return LogPrettifier(Joined({Value(values)...}));
    }
    // The first value is the pattern. Where its places and the other values differ in number, all are joined.
    template <class... A>
    static LogPrettifier Format(const A&... values) {
        return LogPrettifier(Formatted({Value(values)...}));
    }

private:
    static std::string Joined(const std::vector<Value>& values);
    static std::string Formatted(const std::vector<Value>& values);
};

}  // namespace framework
