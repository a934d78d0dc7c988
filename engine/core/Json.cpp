#include "engine/core/Fields.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <charconv>
#include <cmath>

namespace engine {
namespace {

std::string_view Trim(std::string_view text) {
    const auto first = text.find_first_not_of(" \n"), last = text.find_last_not_of(" \n");
    return first == text.npos ? std::string_view() : text.substr(first, last - first + 1);
}

class Writer final : public Fields {
public:
    std::string Text() const { return _buffer.GetString(); }

private:
    bool Reading() const override { return false; }
    bool Enter(std::string_view name) override { return _json.Key(name.data(), name.size()); }
    bool Enter(std::size_t) override { return true; }
    void Leave() override {}
    bool BeginRecord() override { return _json.StartObject(); }
    void EndRecord() override { _json.EndObject(); }
    bool BeginList(std::size_t&) override { return _json.StartArray(); }
    void EndList() override { _json.EndArray(); }
    void Bool(bool& value) override { _json.Bool(value); }
    void Integer(std::int64_t& value) override { _json.Int64(value); }
    void Real(double& value) override { _json.Double(std::isfinite(value) ? value : 0); }  // JSON has no form for others
    void String(std::string& value) override { _json.String(value.data(), value.size()); }
    void Enum(std::int64_t& value, const EnumNames&) override { _json.Int64(value); }

    rapidjson::StringBuffer _buffer;
    rapidjson::Writer<rapidjson::StringBuffer> _json{_buffer};
};

// A value of another kind than the field leaves the field as it was.
class Reader final : public Fields {
public:
    explicit Reader(const rapidjson::Value& root) : _road{&root} {}

private:
    const rapidjson::Value& Here() const { return *_road.back(); }
    bool Reading() const override { return true; }
    bool Enter(std::string_view name) override {
        const auto member = Here().FindMember(rapidjson::Value(rapidjson::StringRef(name.data(), name.size())));
        if (member == Here().MemberEnd()) return false;
        _road.push_back(&member->value);
        return true;
    }
    bool Enter(std::size_t index) override {
        _road.push_back(&Here()[index]);
        return true;
    }
    void Leave() override { _road.pop_back(); }
    bool BeginRecord() override { return Here().IsObject(); }
    void EndRecord() override {}
    bool BeginList(std::size_t& size) override {
        if (!Here().IsArray()) return false;
        size = Here().Size();
        return true;
    }
    void EndList() override {}
    void Bool(bool& value) override { if (Here().IsBool()) value = Here().GetBool(); }
    void Integer(std::int64_t& value) override { if (Here().IsInt64()) value = Here().GetInt64(); }
    void Real(double& value) override { if (Here().IsNumber()) value = Here().GetDouble(); }
    void String(std::string& value) override { if (Here().IsString()) value = Here().GetString(); }
    void Enum(std::int64_t& value, const EnumNames& names) override {
        if (Here().IsInt64()) value = Here().GetInt64();
        else if (Here().IsString())
            if (auto* named = names.Value(Here().GetString())) value = *named;
    }

    std::vector<const rapidjson::Value*> _road;
};

}  // namespace

EnumNames::EnumNames(std::string_view members) {
    for (std::int64_t next = 0; !members.empty(); ++next) {
        std::string_view member = members.substr(0, members.find(','));
        members.remove_prefix(std::min(members.size(), member.size() + 1));
        if (const auto equals = member.find('='); equals != member.npos) {
            const std::string_view number = Trim(member.substr(equals + 1));
            std::from_chars(number.data(), number.data() + number.size(), next);
            member = member.substr(0, equals);
        }
        if (!Trim(member).empty()) _members.emplace_back(Trim(member), next);
    }
}

std::string_view EnumNames::Name(std::int64_t value) const {
    for (auto& [name, number] : _members)
        if (number == value) return name;
    return {};
}

const std::int64_t* EnumNames::Value(std::string_view name) const {
    for (auto& [known, number] : _members)
        if (known == name) return &number;
    return nullptr;
}

std::string ToJson(void (*describe)(Fields&, void*), void* value) {
    Writer writer;
    describe(writer, value);
    return writer.Text();
}

bool FromJson(const std::string& text, void (*describe)(Fields&, void*), void* value) {
    rapidjson::Document document;
    document.Parse<rapidjson::kParseCommentsFlag | rapidjson::kParseTrailingCommasFlag |
                   rapidjson::kParseFullPrecisionFlag>(text.c_str());
    if (document.HasParseError()) return false;
    Reader reader(document);
    describe(reader, value);
    return true;
}

}  // namespace engine
