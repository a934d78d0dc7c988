#include "engine/core/JsonReader.h"
#include "engine/core/KeptText.h"
#include "engine/core/Text.h"

#include <rapidjson/error/en.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

namespace engine {
namespace {

class JsonWriter final : public Fields {
public:
    std::string Take() {
        _text.resize(_size);
        return std::move(_text);
    }
    void Put(std::string_view text) { Filled(std::copy(text.begin(), text.end(), Room(text.size()))); }

private:
    bool Reading() const override { return false; }
    bool Enter(std::string_view name) override {
        char* at = Room(name.size() + 4);
        if (!_fresh) *at++ = ',';
        *at++ = '"';
        at = std::copy(name.begin(), name.end(), at);
        *at++ = '"';
        *at++ = ':';
        Filled(at);
        return _fresh = true;
    }
    bool Enter(std::size_t) override {
        if (!_fresh) Put(',');
        return _fresh = true;
    }
    void Leave() override { _fresh = false; }
    bool BeginRecord() override { return Put('{'), _fresh = true; }
    void EndRecord() override { Put('}'); }
    bool BeginList(std::size_t&) override { return Put('['), _fresh = true; }
    void EndList() override { Put(']'); }
    void Bool(bool& value) override { Put(value ? "true" : "false"); }
    void Integer(std::int64_t& value) override { Number(value); }
    void Unsigned(std::uint64_t& value) override { Number(value); }
    void Real(float& value) override { Number(std::isfinite(value) ? value : 0); }  // JSON has no form for others
    void Real(double& value) override { Number(std::isfinite(value) ? value : 0); }
    void Enum(std::int64_t& value, const EnumNames&) override { Number(value); }
    bool Present(bool present) override {
        if (!present) Put("null");
        return present;
    }
    void String(std::string& value) override {
        static constexpr char digits[] = "0123456789abcdef";
        const auto controls = std::count_if(value.begin(), value.end(), [](unsigned char c) { return c < 0x20; });
        const auto marks = std::count_if(value.begin(), value.end(), [](char c) { return c == '"' || c == '\\'; });
        char* at = Room(value.size() + 5 * controls + marks + 2);
        *at++ = '"';
        for (const char c : value) {
            if (c == '"' || c == '\\') *at++ = '\\';
            if (static_cast<unsigned char>(c) >= 0x20)
                *at++ = c;
            else if (c == '\n')
                at = std::copy_n("\\n", 2, at);
            else
                at = std::copy_n("\\u00", 4, at), *at++ = digits[c >> 4], *at++ = digits[c & 15];
        }
        *at++ = '"';
        Filled(at);
    }

    template <class T>
    void Number(T value) {
        char* at = Room(32);
        Filled(std::to_chars(at, at + 32, value).ptr);
    }
    void Put(char c) { Put(std::string_view(&c, 1)); }

    // The text is as long as its memory until it is taken.
    char* Room(std::size_t size) {
        if (_size + size > _text.size()) _text.resize(2 * (_size + size));
        return _text.data() + _size;
    }
    void Filled(const char* end) { _size = end - _text.data(); }

    std::string _text;
    std::size_t _size = 0;
    bool _fresh = true;  // nothing to set a comma behind
};

// Readers go down level by level, and so would the stack.
bool IsTooDeep(const rapidjson::Value& root) {
    constexpr int Levels = 200;
    std::vector<std::pair<const rapidjson::Value*, int>> left{{&root, 1}};
    while (!left.empty()) {
        const auto [value, level] = left.back();
        left.pop_back();
        if (level > Levels) return true;
        const auto add = [&left, next = level + 1](const rapidjson::Value& child) {
            if (child.IsObject() || child.IsArray()) left.emplace_back(&child, next);
        };
        if (value->IsArray())
            for (const auto& child : value->GetArray()) add(child);
        else if (value->IsObject())
            for (const auto& member : value->GetObject()) add(member.value);
    }
    return false;
}

}  // namespace

bool JsonReader::Parse(std::string_view text, rapidjson::Document& document) {
    document.Parse<rapidjson::kParseIterativeFlag | rapidjson::kParseCommentsFlag |
                   rapidjson::kParseTrailingCommasFlag | rapidjson::kParseFullPrecisionFlag>(text.data(), text.size());
    return !document.HasParseError() && !IsTooDeep(document);
}

bool JsonReader::Enter(std::string_view name) {
    Place& place = _road.back();
    const rapidjson::Value& here = *place.value;
    if (here.IsArray()) {
        if (place.next >= here.Size()) return false;
        _road.push_back({&here[place.next++]});
        return true;
    }
    // A text that was written from the record has its members in the record's order.
    const auto members = here.MemberBegin();
    for (rapidjson::SizeType i = 0, count = here.MemberCount(); i < count; ++i) {
        const rapidjson::SizeType at = (place.next + i) % count;
        const auto& key = members[at].name;
        if (name != std::string_view(key.GetString(), key.GetStringLength())) continue;
        place.next = at + 1;
        _road.push_back({&members[at].value});
        return true;
    }
    return false;
}

bool JsonReader::Enter(std::size_t index) {
    const rapidjson::Value& here = Here();
    if (index >= here.Size()) return false;
    _road.push_back({&here[static_cast<rapidjson::SizeType>(index)]});
    return true;
}

bool JsonReader::BeginRecord() { return Is(Here().IsObject() || Here().IsArray()); }

bool JsonReader::BeginList(std::size_t& size) {
    if (!Is(Here().IsArray())) return false;
    size = Here().Size();
    return true;
}

void JsonReader::Bool(bool& value) {
    if (Is(Here().IsBool())) value = Here().GetBool();
}

void JsonReader::Integer(std::int64_t& value) {
    if (!Is(Here().IsNumber())) return;
    if (Here().IsInt64())
        value = Here().GetInt64();
    else if (Here().IsDouble() && std::trunc(Here().GetDouble()) == Here().GetDouble()) {  // 5.0
        const std::int64_t whole = ToLong(Here().GetDouble());
        if (static_cast<double>(whole) == Here().GetDouble()) value = whole;
    }
}

void JsonReader::Unsigned(std::uint64_t& value) {
    if (Is(Here().IsNumber()) && Here().IsUint64()) value = Here().GetUint64();
}

void JsonReader::Real(float& value) {
    if (!Is(Here().IsNumber())) return;
    const double wide = Here().GetDouble();
    if (std::abs(wide) <= std::numeric_limits<float>::max()) value = static_cast<float>(wide);
}

void JsonReader::Real(double& value) {
    if (Is(Here().IsNumber())) value = Here().GetDouble();
}

void JsonReader::String(std::string& value) {
    if (Is(Here().IsString())) value.assign(Here().GetString(), Here().GetStringLength());
}

void JsonReader::Enum(std::int64_t& value, const EnumNames& names) {
    if (Here().IsInt64())
        value = Here().GetInt64();
    else
        Is(Here().IsString() && names.Parse({Here().GetString(), Here().GetStringLength()}, value));
}

bool JsonReader::Members(std::vector<std::string>& names) {
    if (!Here().IsObject() || Here().HasMember("_keys")) return false;
    for (auto& member : Here().GetObject()) names.emplace_back(member.name.GetString(), member.name.GetStringLength());
    return true;
}

bool JsonReader::Text(std::string_view& text) {
    if (!Here().IsString()) return false;
    text = {Here().GetString(), Here().GetStringLength()};
    return true;
}

bool WriteKept(Fields& fields, std::string_view members) {
    auto* writer = dynamic_cast<JsonWriter*>(&fields);
    if (writer) writer->Put(members);
    return writer;
}

std::string ToJson(void (*describe)(Fields&, void*), void* value) {
    JsonWriter writer;
    describe(writer, value);
    return writer.Take();
}

bool FromJson(std::string_view text, void (*describe)(Fields&, void*), void* value) {
    rapidjson::Document document;
    if (!JsonReader::Parse(text, document)) return false;
    JsonReader reader(document);
    describe(reader, value);
    return reader.Fits();
}

}  // namespace engine
