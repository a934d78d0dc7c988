#include "game/world/places/TerrainQualitySetter.h"

#include "engine/core/Find.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Scenes.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsChange.h"

namespace world {

const TerrainQualityValue* TerrainQualityData::GetValue(int quality) const {
    if (const auto* found = engine::FindBy(_data, &TerrainQualityValue::Quality, quality)) return found;
    engine::LogError("Не найдена настройка графики террейна для качества " + std::to_string(quality) +
                     ". Возвращаем первую");
    return _data.empty() ? nullptr : &_data.front();
}

TerrainQualitySetter::TerrainQualitySetter(app::GameSettings& settings, TerrainQualityData& data,
                                           app::GraphicsChange& graphicsChange)
    : _settings(settings), _data(data) {
    graphicsChange.Listen(this, &TerrainQualitySetter::Apply);
}

void TerrainQualitySetter::Set(engine::SceneObject& root) {
    _terrains.clear();
    for (engine::SceneObject* top : root.GetScene()->Roots())
        for (engine::Terrain* each : top->GetAllBelow<engine::Terrain>()) _terrains.emplace_back(each);
    if (_terrains.empty()) return;
    CurrentTerrain = _terrains.front();
    Apply(_settings.Graphics());
}
void TerrainQualitySetter::Apply(int quality) {
    const TerrainQualityValue* value = _terrains.empty() ? nullptr : _data.GetValue(quality);
    if (!value) return;
    for (const auto& each : _terrains) {
        if (!each) continue;
        each->SetDetailDensity(value->DetailDensity);
        each->SetDetailDistance(value->DetailDistance);
        each->SetWaving(value->Bending);
        each->SetPixelError(value->PixelError);
        each->SetBaseDistance(value->MapDistance);
    }
}

}  // namespace world

TABLE(world::TerrainQualityData, "TerrainQualityData")
SERVICE(world::TerrainQualitySetter)
