#include "game/framework/utilities/D.h"

namespace framework {

int D::LogPrettifier::BracketCount(std::string_view text) {
    int count = 0;
    bool open = false;
    for (char c : text) {
        if (c == '}' && open) ++count;
        if (c == '{' || c == '}') open = c == '{';
    }
    return count;
}

std::string D::Joined(const std::vector<Value>& values) {
    std::string text;
    for (const Value& value : values) text += value.Text().value_or("Null") + " ";
    return text;
}

std::string D::Formatted(const std::vector<Value>& values) {
    if (!values.front().IsText() || !values.front().Text() ||
        LogPrettifier::BracketCount(*values.front().Text()) + 1 != int(values.size()))
        return Joined(values);
    std::vector<std::string> texts;
    for (const Value& value : std::span(values).subspan(1)) texts.push_back(value.Text().value_or("Null"));
    return engine::Format(*values.front().Text(), texts);
}

}  // namespace framework
