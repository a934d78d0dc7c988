#include "engine/core/Text.h"

#include "engine/core/DecimalComma.h"
#include "engine/core/Log.h"

#include <utf8proc.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

namespace engine {
namespace {

std::string currency = "$";
bool hasDecimalComma = false;

template <class T>
std::string Shortest(T value) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value < 0 ? "-Infinity" : "Infinity";
    if (value == 0) return "0";
    char text[64];
    const T size = std::abs(value);
    const auto form = size >= T(1e-5) && size < T(1e15) ? std::chars_format::fixed : std::chars_format::scientific;
    return {text, std::to_chars(text, text + sizeof text, value, form).ptr};
}

template <class T>
bool Whole(std::string_view text, T& value) {
    T read{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
    if (error != std::errc() || end != text.data() + text.size()) return false;
    if constexpr (std::is_floating_point_v<T>)
        if (!std::isfinite(read)) return false;
    value = read;
    return true;
}

// Without sign, halves to even.
std::string Fixed(double value, int decimals) {
    char text[400];
    return {text, std::to_chars(text, text + sizeof text, std::abs(value), std::chars_format::fixed, decimals).ptr};
}

void Group(std::string& digits) {
    const std::size_t point = std::min(digits.find('.'), digits.size());
    for (std::size_t at = point; at > 3; at -= 3) digits.insert(at - 3, ",");
}

std::string Signed(bool negative, std::string text) {
    const bool zero = text.find_first_of("123456789") == text.npos;
    if (hasDecimalComma)
        for (char& c : text) c = c == '.' ? ',' : c == ',' ? ' ' : c;
    return negative && !zero ? "-" + text : text;
}

// "00", "0.0#", "#,##0": each 0 is a digit that always stands, each # one that stands if it counts.
bool Custom(double value, std::string_view pattern, std::string& text) {
    const std::size_t first = pattern.find_first_of("0#");
    if (first == pattern.npos) return false;
    const std::size_t end = pattern.find_last_of("0#%") + 1;
    const std::string_view body = pattern.substr(first, end - first);
    if (body.find_first_not_of("0#.,%") != body.npos) return false;
    int least = 0, decimals = 0, must = 0;
    bool behind = false;
    for (const char c : body) {
        if (c == '.')
            behind = true;
        else if (c == '%')
            value *= 100;
        else if (c != ',' && behind)
            ++decimals, must = c == '0' ? decimals : must;
        else if (c == '0')
            ++least;
    }
    std::string digits = Fixed(value, decimals);
    for (int left = decimals; left > must && digits.back() == '0'; --left) digits.pop_back();
    if (digits.back() == '.') digits.pop_back();
    const int whole = static_cast<int>(std::min(digits.find('.'), digits.size()));
    if (least == 0 && digits[0] == '0')
        digits.erase(0, 1);
    else if (whole < least)
        digits.insert(0, least - whole, '0');
    if (body.find(',') != body.npos) Group(digits);
    if (body.back() == '%') digits += '%';
    text += pattern.substr(0, first);
    text += Signed(value < 0, digits);
    text += pattern.substr(end);
    return true;
}

}  // namespace

double Round(double value, int decimals) {
    const double scale = std::pow(10., decimals);
    const double rounded = std::nearbyint(value * scale) / scale;
    return std::isfinite(rounded) ? rounded + 0. : value;  // the sum turns -0 into 0
}

float Round(float value, int decimals) { return static_cast<float>(Round(static_cast<double>(value), decimals)); }

std::int64_t ToLong(double value) {
    constexpr double limit = 9223372036854775808.;  // 2^63
    if (std::isnan(value)) return 0;
    if (value >= limit) return std::numeric_limits<std::int64_t>::max();
    if (value < -limit) return std::numeric_limits<std::int64_t>::min();
    return static_cast<std::int64_t>(value);
}

int ToInt(double value) {
    constexpr std::int64_t low = std::numeric_limits<int>::min(), high = std::numeric_limits<int>::max();
    return static_cast<int>(std::clamp(ToLong(value), low, high));
}

std::string ToText(double value) { return Shortest(value); }
std::string ToText(float value) { return Shortest(value); }
std::string ToText(std::int64_t value) { return std::to_string(value); }
std::string ToText(std::uint64_t value) { return std::to_string(value); }

bool Parse(std::string_view text, int& value) { return Whole(text, value); }
bool Parse(std::string_view text, std::int64_t& value) { return Whole(text, value); }
bool Parse(std::string_view text, float& value) { return Whole(text, value); }
bool Parse(std::string_view text, double& value) { return Whole(text, value); }
bool Parse(std::string_view text, bool& value) {
    const std::string lower = Lower(text);
    if (lower != "true" && lower != "false") return false;
    value = lower == "true";
    return true;
}

bool ParseLenient(std::string_view text, double& value) {
    std::string plain;
    for (const char c : Trim(text))
        if (c != ',') plain += c;
    const bool plus = plain.starts_with('+') && !plain.starts_with("+-");
    return Parse(std::string_view(plain).substr(plus), value);
}

char32_t NextCharacter(std::string_view text, std::size_t& at) {
    utf8proc_int32_t character = 0;
    const auto length = utf8proc_iterate(reinterpret_cast<const utf8proc_uint8_t*>(text.data()) + at,
                                         static_cast<utf8proc_ssize_t>(text.size() - at), &character);
    at += length > 0 ? length : 1;
    return length > 0 ? static_cast<char32_t>(character) : U'\uFFFD';
}

void Append(std::string& text, char32_t character) {
    utf8proc_uint8_t bytes[4];
    text.append(reinterpret_cast<char*>(bytes), utf8proc_encode_char(static_cast<utf8proc_int32_t>(character), bytes));
}

template <class Change>
static std::string Changed(std::string_view text, Change change) {
    std::string changed;
    for (std::size_t at = 0; at < text.size();) Append(changed, change(NextCharacter(text, at)));
    return changed;
}
std::string Upper(std::string_view text) {
    return Changed(text, [](char32_t c) { return static_cast<char32_t>(utf8proc_toupper(c)); });
}
std::string Lower(std::string_view text) {
    return Changed(text, [](char32_t c) { return static_cast<char32_t>(utf8proc_tolower(c)); });
}

std::size_t Characters(std::string_view text) {
    std::size_t count = 0;
    for (std::size_t at = 0; at < text.size(); ++count) NextCharacter(text, at);
    return count;
}

std::string Excerpt(std::string_view text, std::size_t from, std::size_t count) {
    std::size_t at = 0;
    while (from-- > 0 && at < text.size()) NextCharacter(text, at);
    const std::size_t begin = at;
    while (count-- > 0 && at < text.size()) NextCharacter(text, at);
    return std::string(text.substr(begin, at - begin));
}

std::string_view Trim(std::string_view text) {
    const auto first = text.find_first_not_of(" \t\r\n"), last = text.find_last_not_of(" \t\r\n");
    return first == text.npos ? std::string_view() : text.substr(first, last - first + 1);
}

std::vector<std::string> Split(std::string_view text, std::string_view by) {
    std::vector<std::string> parts;
    for (std::size_t end = 0; end != text.npos; text.remove_prefix(end + by.size())) {
        end = by.empty() ? text.npos : text.find(by);
        parts.emplace_back(text.substr(0, end));
        if (end == text.npos) break;
    }
    return parts;
}

std::string LineOf(std::string_view text, std::size_t at) {
    return "line " + ToText(1 + std::ranges::count(text.substr(0, at), '\n'));
}

std::string Join(const std::vector<std::string>& parts, std::string_view by) {
    std::string text;
    for (const std::string& part : parts) {
        if (&part != parts.data()) text += by;
        text += part;
    }
    return text;
}

std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
    return what.empty() ? std::string(text) : Join(Split(text, what), with);
}

void SetCurrency(std::string sign) { currency = std::move(sign); }
void SetDecimalComma(bool on) { hasDecimalComma = on; }

bool FormatArgument::Print(std::string_view pattern, std::string& text) const {
    if (_kind == Kind::Object) {
        text += _format(_object, pattern);
        return true;
    }
    if (pattern.empty() || _kind == Kind::Text) {
        text += _kind == Kind::Text      ? std::string(_text)
                : _kind == Kind::Integer ? ToText(_integer)
                : _kind == Kind::Float   ? ToText(static_cast<float>(_real))
                                         : ToText(_real);
        return true;
    }
    const double value = _kind == Kind::Integer ? static_cast<double>(_integer) : _real;
    int places = 2;
    const char letter = pattern[0] | 0x20;
    const bool standard = letter >= 'a' && letter <= 'z' && (pattern.size() == 1 || Parse(pattern.substr(1), places));
    if (!standard) return Custom(value, pattern, text);
    if (places < 0 || places > 50) return false;
    switch (pattern[0]) {
        case 'D': {
            if (_kind != Kind::Integer) return false;
            std::string digits = ToText(_integer);
            const std::size_t sign = digits[0] == '-', least = pattern.size() == 1 ? 1 : places;
            if (digits.size() - sign < least) digits.insert(sign, least - (digits.size() - sign), '0');
            text += digits;
            return true;
        }
        case 'F':
            text += Signed(value < 0, Fixed(value, places));
            return true;
        case 'N':
        case 'C': {
            std::string digits = Fixed(value, places);
            Group(digits);
            text += Signed(value < 0, pattern[0] == 'C' ? currency + digits : digits);
            return true;
        }
        default:
            return false;
    }
}

std::string Format(std::string_view pattern, std::span<const FormatArgument> arguments) {
    std::string text;
    for (std::size_t at = 0; at < pattern.size();) {
        const char c = pattern[at];
        if ((c == '{' || c == '}') && pattern.substr(at + 1).starts_with(c)) {  // doubled: the brace itself
            text += c;
            at += 2;
            continue;
        }
        if (c != '{') {
            text += c;
            ++at;
            continue;
        }
        const std::size_t end = std::min(pattern.find('}', at), pattern.size() - 1);
        const std::string_view field = pattern.substr(at + 1, end - at - 1);
        const std::size_t colon = std::min(field.find(':'), field.size());
        int index = -1;
        if (!Parse(field.substr(0, colon), index) || index < 0 || index >= static_cast<int>(arguments.size()) ||
            !arguments.begin()[index].Print(field.substr(std::min(colon + 1, field.size())), text)) {
            LogWarning("can't fill {" + std::string(field) + "} in \"" + std::string(pattern) + "\"");
            text += pattern.substr(at, end + 1 - at);
        }
        at = end + 1;
    }
    return text;
}

}  // namespace engine
