#include "engine/device/Analytics.h"

#include "engine/core/Text.h"

namespace engine {
namespace {

std::string Quoted(std::string text) { return ToJson(text); }

}  // namespace

EventData::EventData(std::initializer_list<std::pair<std::string, EventValue>> entries) {
    for (const auto& [key, value] : entries) Set(key, value);
}

void EventData::Set(const std::string& key, EventValue value) {
    for (auto& [known, old] : _entries)
        if (known == key) return void(old = std::move(value));
    _entries.emplace_back(key, std::move(value));
}

const EventValue* EventData::Find(const std::string& key) const {
    for (const auto& [known, value] : _entries)
        if (known == key) return &value;
    return nullptr;
}

std::string EventData::Text() const {
    std::string text = "{";
    for (const auto& [key, value] : _entries) {
        if (text.size() > 1) text += ',';
        text += Quoted(key) + ":" + (value.IsText() ? Quoted(value.Text()) : value.Text());
    }
    return text + "}";
}

std::string EventValue::Text() const {
    if (auto* number = std::get_if<int>(&_value)) return ToText(*number);
    if (auto* number = std::get_if<float>(&_value)) return ToText(*number);
    if (auto* data = Data()) return data->Text();
    return std::get<std::string>(_value);
}

}  // namespace engine
