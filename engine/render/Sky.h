#pragma once
#include "engine/render/Material.h"
#include "engine/scene/World.h"

namespace engine {

struct SkyRecord {
    bool Fog = true;
    Color FogColor{0.80f, 0.72f, 0.62f};  // the horizon takes it too
    float FogEnd = 600;                   // metres at which nothing else is seen
    Color Ambient{0.55f, 0.62f, 0.72f};
    std::shared_ptr<engine::Material> Material =
        std::make_shared<engine::Material>("Sky", "Sky");  // none: the fog's colour
    void Describe(Fields& fields);
};

// What surrounds the picture: one record for all cameras.
class Sky final : public System {
public:
    explicit Sky(World& world) : System(world) {}

    const SkyRecord& Record() const { return _record; }
    void SetRecord(SkyRecord record) { _record = std::move(record); }

    bool Fog() const { return _record.Fog; }
    void SetFog(bool on) { _record.Fog = on; }
    Color FogColor() const { return _record.FogColor; }
    void SetFogColor(Color color) { _record.FogColor = color; }
    float FogEnd() const { return _record.FogEnd; }
    void SetFogEnd(float distance) { _record.FogEnd = distance; }
    Color Ambient() const { return _record.Ambient; }
    void SetAmbient(Color color) { _record.Ambient = color; }
    const std::shared_ptr<engine::Material>& Material() const { return _record.Material; }
    void SetMaterial(std::shared_ptr<engine::Material> material) { _record.Material = std::move(material); }

private:
    SkyRecord _record;
};

// Writes the record when its scene replaces all others. In a scene that joins others it does nothing: code sets the sky
// for each place.
class SceneSky final : public Component {
public:
    void Describe(Fields& fields) { _record.Describe(fields); }

private:
    void Awake() override;
    SkyRecord _record;
};

}  // namespace engine
