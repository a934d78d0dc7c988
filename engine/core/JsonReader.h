#pragma once
// Reads records out of a parsed JSON text. For .cpp files of the engine that read more than records, such as templates:
// they derive from it and answer for what only they know.

#include "engine/core/Fields.h"

#include <rapidjson/document.h>

#include <vector>

namespace engine {

class JsonReader : public Fields {
public:
    explicit JsonReader(const rapidjson::Value& root) { _road.push_back({&root}); }

    // Comments and trailing commas are fine. False for text that isn't JSON, or nested deeper than anybody reads.
    static bool Parse(std::string_view text, rapidjson::Document& document);
    bool Fits() const { return _fits; }  // the outermost value was of the kind that was asked for

protected:
    const rapidjson::Value& Here() const { return *_road.back().value; }

    bool Reading() const override { return true; }
    bool Enter(std::string_view name) override;
    bool Enter(std::size_t index) override;
    void Leave() override { _road.pop_back(); }
    bool BeginRecord() override;
    void EndRecord() override {}
    bool BeginList(std::size_t& size) override;
    void EndList() override {}
    void Bool(bool& value) override;
    void Integer(std::int64_t& value) override;
    void Unsigned(std::uint64_t& value) override;
    void Real(float& value) override;
    void Real(double& value) override;
    void String(std::string& value) override;
    void Enum(std::int64_t& value, const EnumNames& names) override;
    bool Present(bool) override { return !Here().IsNull(); }
    bool Members(std::vector<std::string>& names) override;
    bool Text(std::string_view& text) override;

private:
    struct Place {
        const rapidjson::Value* value;
        rapidjson::SizeType next = 0;  // where a record stands as the list of its fields, or the likely next member
    };
    bool Is(bool asked) {
        if (!asked && _road.size() == 1) _fits = false;
        return asked;
    }
    std::vector<Place> _road;
    bool _fits = true;
};

}  // namespace engine
