#pragma once
#include "engine/render/Material.h"
#include "engine/scene/World.h"

namespace engine {

// What surrounds the picture: one record for all cameras. A scene that replaces the others sets it from its file.
class Sky final : public System {
public:
    explicit Sky(World& world);

    bool Fog() const { return _fog; }
    void SetFog(bool on) { _fog = on; }
    Color FogColor() const { return _fogColor; }  // the horizon takes it too
    void SetFogColor(Color color) { _fogColor = color; }
    float FogEnd() const { return _fogEnd; }  // metres at which nothing else is seen
    void SetFogEnd(float distance) { _fogEnd = distance; }
    Color Ambient() const { return _ambient; }
    void SetAmbient(Color color) { _ambient = color; }
    const std::shared_ptr<engine::Material>& Material() const {
        return _material;
    }  // may be none: then the fog's colour
    void SetMaterial(std::shared_ptr<engine::Material> material) { _material = std::move(material); }

    void Describe(Fields& fields);  // "Fog", "FogColor", "FogEnd", "Ambient", "Material"

private:
    bool _fog = true;
    Color _fogColor{0.80f, 0.72f, 0.62f}, _ambient{0.55f, 0.62f, 0.72f};
    float _fogEnd = 600;
    std::shared_ptr<engine::Material> _material;
};

}  // namespace engine
