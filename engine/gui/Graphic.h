#pragma once
#include "engine/gui/Part.h"
#include "engine/render/Sprite.h"

namespace engine {

class Material;
class Painter;

// Base of what is seen in an interface.
class Graphic : public Part {
public:
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color) { Set(_color, color, &Graphic::Repaint); }
    float Alpha() const { return _color.a; }
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }
    const std::shared_ptr<engine::Material>& Material() const { return _material; }  // its own, or none
    void SetMaterial(std::shared_ptr<engine::Material> material) { Set(_material, material, &Graphic::Repaint); }

    // Unless told otherwise, a graphic catches touches when a component on its object handles pointer events.
    bool CatchesTouches() const;
    void SetCatchesTouches(bool catches) { _catches = catches ? Catches::Yes : Catches::No; }

    // What it asks for when it gets this width: a sprite's pixels, a text's lines.
    virtual Vector2 ContentSize(float /*width*/) const { return {}; }
    void Describe(Fields& fields);  // "Color", "Material", "CatchesTouches"

protected:
    Graphic() : Part(Role::Graphic) {}
    void OnResized() override { Repaint(); }

private:
    friend class Part;
    friend class CanvasPicture;
    virtual void Draw(Painter& painter) = 0;
    virtual bool Covers(Vector2) const { return true; }  // a point in its rectangle, seen from the pivot

    MEMBER_ENUM(Catches, WithHandler, No, Yes)
    Catches _catches = Catches::WithHandler;
    engine::Color _color;
    std::shared_ptr<engine::Material> _material;
    bool _dirty = true;
    unsigned _slot = 0;  // in its surface
};

}  // namespace engine
