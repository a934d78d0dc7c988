#pragma once
#include "engine/render/Sprite.h"
#include "engine/scene/Component.h"

namespace engine {

class Material;

// Base of what is seen in an interface.
class Graphic : public Component {
public:
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color);
    float Alpha() const { return _color.a; }
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }
    const std::shared_ptr<engine::Material>& Material() const { return _material; }  // its own, or none
    void SetMaterial(std::shared_ptr<engine::Material> material);

    // Unless told, it does when a component on its object handles pointer events.
    bool CatchesTouches() const;
    void SetCatchesTouches(bool catches) { _catches = catches ? Catches::Yes : Catches::No; }

    void Describe(Fields& fields);  // "Color", "Material", "CatchesTouches"

protected:
    void OnEnable() override;
    void OnDisable() override;
    void Changed();  // its picture is to be made anew

private:
    friend class Interface;
    enum class Catches : char { WithHandler, No, Yes } _catches = Catches::WithHandler;
    engine::Color _color;
    std::shared_ptr<engine::Material> _material;
};

}  // namespace engine
