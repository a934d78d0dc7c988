/*
 * Keeps named values in a flat list, searched from the front, and lets a material fall back on its
 * shader for names it lacks. Reads go through Find and answer with a default where a name is
 * missing; the setters go through At, which adds a missing entry first. A setter that alters a
 * value raises the version, so a reader who kept the number can tell that something changed;
 * setting what is already there leaves it alone.
 */
#include "engine/render/Material.h"

#include "engine/render/Shader.h"

namespace engine {

// The pointer leads into the vector and holds only until At adds an entry, which may move them
// all.
const Properties::Value* Properties::Find(std::string_view name) const {
    for (const Value& value : _values)
        if (value.Name == name) return &value;
    return nullptr;
}

// The const_cast is sound because At is not const itself, so the entry belongs to a list that may
// be changed.
Properties::Value& Properties::At(std::string_view name) {
    if (auto* found = Find(name)) return const_cast<Value&>(*found);
    Value& value = _values.emplace_back();
    value.Name = name;
    return value;
}

bool Properties::Has(std::string_view name) const { return Find(name); }

float Properties::Float(std::string_view name) const {
    const Value* value = Find(name);
    return value ? value->Number.x : 0;
}

Color Properties::Color(std::string_view name) const {
    const Value* value = Find(name);
    // A plain number is not taken for a colour: 0.5 set by SetFloat reads here as the default, not
    // as a dark red.
    if (!value || value->Kind != Value::Color) return {};
    const Vector4& c = value->Number;
    return {c.x, c.y, c.z, c.w};
}

std::shared_ptr<Texture> Properties::Texture(std::string_view name) const {
    const Value* value = Find(name);
    return value ? value->Picture : nullptr;
}

Vector2 Properties::TextureOffset(std::string_view name) const {
    const Value* value = Find(name);
    return value ? Vector2{value->Place.x, value->Place.y} : Vector2{};
}

Vector2 Properties::TextureScale(std::string_view name) const {
    const Value* value = Find(name);
    return value ? Vector2{value->Place.z, value->Place.w} : Vector2{1, 1};
}

void Properties::SetFloat(std::string_view name, float number) {
    Value& value = At(name);
    // Kind is compared too: a fresh entry has None, so even a first 0 is stored and counted as a
    // change.
    if (value.Kind == Value::Float && value.Number.x == number) return;
    value.Kind = Value::Float;
    value.Number = {number, 0, 0, 0};
    ++_version;
}

void Properties::SetColor(std::string_view name, engine::Color c) {
    Value& value = At(name);
    const Vector4 number{c.r, c.g, c.b, c.a};
    if (value.Kind == Value::Color && value.Number == number) return;
    value.Kind = Value::Color;
    value.Number = number;
    ++_version;
}

void Properties::SetTexture(std::string_view name, std::shared_ptr<engine::Texture> picture) {
    Value& value = At(name);
    if (value.Picture == picture) return;
    value.Picture = std::move(picture);
    ++_version;
}

void Properties::SetTextureOffset(std::string_view name, Vector2 offset) {
    Vector4& place = At(name).Place;
    if (place.x == offset.x && place.y == offset.y) return;
    place.x = offset.x, place.y = offset.y;
    ++_version;
}

void Properties::SetTextureScale(std::string_view name, Vector2 scale) {
    Vector4& place = At(name).Place;
    if (place.z == scale.x && place.w == scale.y) return;
    place.z = scale.x, place.w = scale.y;
    ++_version;
}

Material::Material(std::string shader, std::string name) : _shader(std::move(shader)), _name(std::move(name)) {}

// Values, version and shader name are copied, but pictures are held by shared pointer, so both
// materials show the same ones.
std::shared_ptr<Material> Material::Copy() const { return std::make_shared<Material>(*this); }

float Material::Float(std::string_view name) const {
    return Has(name) ? Properties::Float(name) : engine::Shader::Get(_shader).Default(name).value_or(Vector4{}).x;
}

Color Material::Color(std::string_view name) const {
    // The shader is asked only for names without an entry; if it has no default either,
    // Properties::Color gives its own.
    const auto preset = Has(name) ? std::nullopt : engine::Shader::Get(_shader).Default(name);
    return preset ? engine::Color{preset->x, preset->y, preset->z, preset->w} : Properties::Color(name);
}

void Material::SetShader(std::string_view name) {
    // Values set for the former shader stay in the list, so going back to it finds them again.
    if (_shader == name) return;
    _shader = name;
    ++_version;
}

}  // namespace engine
