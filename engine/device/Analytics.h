#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <initializer_list>
#include <string>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

namespace engine {

class EventValue;

// What an event tells: values under keys, in order of insertion. Setting a key again replaces its value.
class EventData {
public:
    EventData() = default;
    EventData(std::initializer_list<std::pair<std::string, EventValue>> entries);
    void Set(const std::string& key, EventValue value);
    const EventValue* Find(const std::string& key) const;
    const std::vector<std::pair<std::string, EventValue>>& Entries() const { return _entries; }
    std::string Text() const;  // as JSON

private:
    std::vector<std::pair<std::string, EventValue>> _entries;
};

class EventValue {
public:
    EventValue(std::string text) : _value(std::move(text)) {}
    EventValue(const char* text) : _value(std::string(text)) {}
    EventValue(int number) : _value(number) {}
    EventValue(float number) : _value(number) {}
    EventValue(EventData data) : _value(std::move(data)) {}
    EventValue(std::initializer_list<std::pair<std::string, EventValue>> entries) : _value(EventData(entries)) {}
    template <class T>
    requires std::is_enum_v<T> EventValue(T value) : _value(ToText(value)) {}

    std::string Text() const;
    bool IsText() const { return std::holds_alternative<std::string>(_value); }
    const EventData* Data() const { return std::get_if<EventData>(&_value); }

private:
    std::variant<std::string, int, float, EventData> _value;
};

// Where the game tells how it is played.
class Analytics : public Trackable {
public:
    virtual ~Analytics() = default;
    virtual void Report(const std::string& event, const EventData& data = {}) = 0;
    virtual void ReportRevenue(double amount, const std::string& currency) = 0;

    // Which advert brought the player: a service of its own, whose events are tokens.
    virtual void StartAttribution(const std::string& token) = 0;
    virtual void Attribute(const std::string& token, double revenue = 0, const std::string& currency = "") = 0;
};

}  // namespace engine
