#pragma once
// How a surface looks: a shader by name, and values by property name ("_Color", "_MainTex").
// Whoever writes to a material changes everything that is drawn with it; Renderer::OwnMaterial gives one renderer a
// copy.

#include "engine/render/Texture.h"

namespace engine {

// "_DepthTest" of something translucent, such as a sprite or an interface element: Always shows it through walls.
ENUM(DepthTest, Nearer, Always)

// Values by name. What was never set reads 0, white, none.
class Properties {
public:
    float Float(std::string_view name) const;
    int Int(std::string_view name) const { return static_cast<int>(Float(name)); }
    engine::Color Color(std::string_view name) const;
    std::shared_ptr<engine::Texture> Texture(std::string_view name) const;
    Vector2 TextureOffset(std::string_view name) const;
    Vector2 TextureScale(std::string_view name) const;
    bool Has(std::string_view name) const;

    void SetFloat(std::string_view name, float value);
    void SetInt(std::string_view name, int value) { SetFloat(name, static_cast<float>(value)); }
    void SetColor(std::string_view name, engine::Color value);
    void SetTexture(std::string_view name, std::shared_ptr<engine::Texture> value);
    void SetTextureOffset(std::string_view name, Vector2 value);
    void SetTextureScale(std::string_view name, Vector2 value);

    unsigned Version() const { return _version; }  // grows with each real change

private:
    friend class Material;
    struct Value {
        std::string Name;
        Vector4 Number;
        std::shared_ptr<engine::Texture> Picture;
        Vector4 Place{0, 0, 1, 1};  // offset and scale of the picture
        enum : char { None, Float, Color } Kind = None;
    };
    const Value* Find(std::string_view name) const;
    Value& At(std::string_view name);
    std::vector<Value> _values;
    unsigned _version = 1;
};

class Material final : public Properties {
public:
    explicit Material(std::string shader = "Lit", std::string name = {});
    std::shared_ptr<Material> Copy() const;  // with exactly this name

    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }
    const std::string& Shader() const { return _shader; }
    void SetShader(std::string_view name);  // one we lack draws as plain unlit

    // What was never set reads as the shader has it.
    float Float(std::string_view name) const;
    int Int(std::string_view name) const { return static_cast<int>(Float(name)); }
    engine::Color Color(std::string_view name = "_Color") const;
    void SetColor(engine::Color color) { Properties::SetColor("_Color", color); }
    using Properties::SetColor;

private:
    std::string _shader, _name;
};

// Values that overrule those of the material, for each renderer that holds the block.
class PropertyBlock final : public Properties {};

}  // namespace engine
