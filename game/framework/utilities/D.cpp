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
    std::string text = *values.front().Text();
    for (std::size_t i = 1; i < values.size(); ++i)
        text = engine::Replace(text, "{" + engine::ToText(i - 1) + "}", values[i].Text().value_or("Null"));
    return text;
}

}  // namespace framework
