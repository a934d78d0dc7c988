#include "engine/shapes/Recipe.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>

namespace engine {

static thread_local Proof* proof = nullptr;

Proof::Proof(std::string place) : _place(std::move(place)), _outer(std::exchange(proof, this)) {}
Proof::~Proof() { proof = _outer; }

void Proof::Fault(const std::string& what) { Fault(proof ? proof->_place : "a text", what); }

void Proof::Fault(const std::string& place, const std::string& what) {
    for (Proof* each = proof; each; each = each->_outer) each->_clean = false;
    LogWarningOnce(place + ": " + what);
}

struct RecipeReader {
    static Recipe Read(const rapidjson::Value& value) {
        Recipe recipe;
        if (value.IsNumber() || value.IsBool()) {
            recipe._kind = Recipe::Number;
            recipe._number = value.IsNumber() ? std::clamp(value.GetDouble(), -1e6, 1e6) : value.GetBool();
        } else if (value.IsString()) {
            recipe._kind = Recipe::Text;
            recipe._text.assign(value.GetString(), value.GetStringLength());
        } else if (value.IsArray()) {
            recipe._kind = Recipe::List;
            for (const auto& item : value.GetArray()) recipe._items.push_back(Read(item));
        } else if (value.IsObject()) {
            recipe._kind = Recipe::Record;
            for (const auto& member : value.GetObject())
                recipe._members.emplace_back(member.name.GetString(), Read(member.value));
        }
        return recipe;
    }
};

Recipe Recipe::Parse(const std::string& text, std::string_view place) {
    rapidjson::Document document;
    document.Parse<rapidjson::kParseCommentsFlag | rapidjson::kParseTrailingCommasFlag>(text.c_str());
    if (!document.HasParseError()) return RecipeReader::Read(document);
    Proof::Fault(std::string(place) + ", " + LineOf(text, document.GetErrorOffset()),
                 rapidjson::GetParseError_En(document.GetParseError()));
    return {};
}

const Recipe& Recipe::operator[](std::string_view name) const {
    static const Recipe& none = *new Recipe;
    for (auto& [known, member] : _members)
        if (known == name) return member.Mark(), member;
    return none;
}

const Recipe& Recipe::operator[](std::size_t index) const {
    static const Recipe& none = *new Recipe;
    return index < _items.size() ? _items[index] : none;
}

bool Recipe::Has(std::string_view name) const { return bool((*this)[name]); }

Vector2 Recipe::Pair(Vector2 fallback) const {
    if (IsNumber()) return {Float(), Float()};
    return Size() >= 2 ? Vector2{_items[0].Float(), _items[1].Float()} : fallback;
}

Vector3 Recipe::Vector(Vector3 fallback) const {
    if (IsNumber()) return Vector3::One() * Float();
    return Size() >= 2 ? Vector3{_items[0].Float(), _items[1].Float(), (*this)[2].Float()} : fallback;
}

std::vector<float> Recipe::Floats() const {
    if (IsNumber()) return {Float()};
    std::vector<float> all;
    for (const Recipe& item : _items) all.push_back(item.Float());
    return all;
}

std::vector<Vector3> Recipe::Points() const {
    std::vector<Vector3> all;
    for (const Recipe& item : _items) all.push_back(item.Vector());
    return all;
}

std::vector<std::string> Recipe::Texts() const {
    if (IsText()) return {_text};
    std::vector<std::string> all;
    for (const Recipe& item : _items) all.push_back(item.String());
    return all;
}

int Recipe::OneOf(std::initializer_list<std::string_view> words) const {
    if (_kind == None) return 0;
    const auto found = std::find(words.begin(), words.end(), _text);
    if (found != words.end()) return static_cast<int>(found - words.begin());
    std::string all;
    for (const std::string_view word : words)
        all += (all.empty() ? "" : ", ") + std::string(word.empty() ? "none" : word);
    Proof::Fault("\"" + _text + "\" is none of " + all);
    return 0;
}

void Recipe::ReportUnread(std::string_view place) const {
    for (auto& [name, member] : _members) {
        if (!member._read)
            Proof::Fault(std::string(place), "nothing reads \"" + name + "\"");
        else
            member.ReportUnread(place);
    }
    for (const Recipe& item : _items) item.ReportUnread(place);
}

}  // namespace engine
