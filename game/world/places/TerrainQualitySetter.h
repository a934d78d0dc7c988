#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/framework/tables/Table.h"

#include <vector>

namespace app {
class GameSettings;
struct GraphicsChange;
}  // namespace app
namespace engine {
class SceneObject;
class Terrain;
}  // namespace engine

namespace world {

struct TerrainQualityValue {
    int Quality = 0;           // the player's graphics setting
    float DetailDistance = 0;  // metres, as MapDistance
    float DetailDensity = 0, Bending = 0;
    float PixelError = 0, MapDistance = 0;
    FIELDS(Quality, DetailDistance, DetailDensity, Bending, PixelError, MapDistance)
};

class TerrainQualityData final : public engine::Trackable {
public:
    FIELDS(_data)
    const TerrainQualityValue* GetValue(int quality) const;  // if there is none, that is logged, and the first one's

private:
    std::vector<TerrainQualityValue> _data;
};

// Fits the land of the present place to the player's graphics setting.
class TerrainQualitySetter final : public engine::Implements<> {
public:
    static inline engine::Global<engine::Ref<engine::Terrain>> CurrentTerrain{{}, engine::Renew::WithScene};

    TerrainQualitySetter(app::GameSettings& settings, TerrainQualityData& data, app::GraphicsChange& graphicsChange);
    void Set(engine::SceneObject& root);  // of a place: its whole scene counts
    void ExitFromLocation() { _terrains.clear(); }

private:
    void Apply(int quality);
    app::GameSettings& _settings;
    TerrainQualityData& _data;
    std::vector<engine::Ref<engine::Terrain>> _terrains;
};

}  // namespace world
