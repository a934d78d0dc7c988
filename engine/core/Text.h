#pragma once
// Numbers and texts, the same in every locale. A text is UTF-8; its characters are Unicode code points.

#include <cstddef>
#include <cstdint>
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace engine {

// --- Numbers ---

double Round(double value, int decimals = 0);  // halves to even; never -0
float Round(float value, int decimals = 0);
// Saturate; NaN gives 0. ToInt cuts towards zero.
int ToInt(double value);
std::int64_t ToLong(double value);
inline int RoundToInt(double value) { return ToInt(Round(value)); }

// The shortest text that reads back the same: 12, 12.5.
std::string ToText(double value);
std::string ToText(float value);
std::string ToText(std::int64_t value);
std::string ToText(std::uint64_t value);
template <class T>
requires std::is_integral_v<T> std::string ToText(T value) {
    if constexpr (std::is_same_v<T, bool>)
        return value ? "True" : "False";
    else
        return ToText(static_cast<std::conditional_t<std::is_signed_v<T>, std::int64_t, std::uint64_t>>(value));
}

// The whole text as a number; false, and `value` as it was, for anything else or what doesn't fit.
bool Parse(std::string_view text, int& value);
bool Parse(std::string_view text, std::int64_t& value);
bool Parse(std::string_view text, float& value);
bool Parse(std::string_view text, double& value);
bool Parse(std::string_view text, bool& value);
// Takes sign, exponent, thousands separators and blanks around as well: "-1,250.5 ".
bool ParseLenient(std::string_view text, double& value);

// --- Texts ---

std::string Upper(std::string_view text);
std::string Lower(std::string_view text);
std::size_t Characters(std::string_view text);
std::string Excerpt(std::string_view text, std::size_t from,
                    std::size_t count = std::string_view::npos);  // by characters
// The character at `at`, which moves behind it. A broken byte reads as U+FFFD.
char32_t NextCharacter(std::string_view text, std::size_t& at);
void Append(std::string& text, char32_t character);

std::string_view Trim(std::string_view text);
std::vector<std::string> Split(std::string_view text, std::string_view by);  // "" gives one empty part
std::string LineOf(std::string_view text, std::size_t at);                   // "line 12"
std::string Join(const std::vector<std::string>& parts, std::string_view by);
std::string Replace(std::string_view text, std::string_view what, std::string_view with);  // everywhere
inline bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }

// --- Format ---

// What Format can print: numbers, texts, and any class with `std::string Format(std::string_view pattern) const`.
class FormatArgument {
public:
    template <class T>
    FormatArgument(const T& value) {  // NOLINT: meant to be implicit
        if constexpr (std::is_same_v<T, bool>)
            _text = value ? "True" : "False";
        else if constexpr (std::is_same_v<T, char>)
            _text = {&value, 1};
        else if constexpr (requires { NamesOf(value); }) {
            _text = NamesOf(value).Name(static_cast<std::int64_t>(value));
            if (_text.empty()) _kind = Kind::Integer, _integer = static_cast<std::int64_t>(value);
        } else if constexpr (std::is_integral_v<T>)
            _kind = Kind::Integer, _integer = static_cast<std::int64_t>(value);
        else if constexpr (std::is_same_v<T, float>)
            _kind = Kind::Float, _real = value;
        else if constexpr (std::is_floating_point_v<T>)
            _kind = Kind::Double, _real = value;
        else if constexpr (std::is_convertible_v<const T&, std::string_view>)
            _text = value;
        else {
            _kind = Kind::Object;
            _object = &value;
            _format = [](const void* object, std::string_view pattern) {
                return static_cast<const T*>(object)->Format(pattern);
            };
        }
    }
    bool Print(std::string_view pattern, std::string& text) const;  // false for a pattern that it doesn't know

private:
    enum class Kind { Text, Integer, Float, Double, Object } _kind = Kind::Text;
    std::int64_t _integer = 0;
    double _real = 0;
    std::string_view _text;
    const void* _object = nullptr;
    std::string (*_format)(const void*, std::string_view) = nullptr;
};

// "{0} of {1:D2}", with D, D2, 00, 0.00, #.##, F1, N2, C2, and a date's HH:mm:ss or yyyy-MM-dd. Patterns come from
// translated texts: what has no argument or isn't known stays as written, with a log line.
std::string Format(std::string_view pattern, std::span<const FormatArgument> arguments);
template <class... A>
std::string Format(std::string_view pattern, const A&... arguments) {
    const FormatArgument all[] = {FormatArgument(arguments)..., FormatArgument("")};
    return Format(pattern, std::span(all, sizeof...(A)));
}
inline std::string Format(std::string_view pattern, const std::vector<std::string>& texts) {
    return Format(pattern, std::span<const FormatArgument>(std::vector<FormatArgument>(texts.begin(), texts.end())));
}
template <class T>
std::string ToText(const T& value, std::string_view pattern) {  // ToText(seconds, "0.0")
    std::string text;
    FormatArgument(value).Print(pattern, text);
    return text;
}

void SetCurrency(std::string sign);  // the store's, for C2

}  // namespace engine
