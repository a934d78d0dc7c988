#include "game/building/ground/BonfireManager.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/IConstructionChangerAfterBuild.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace building {

constexpr const char* Bonfire = "Bonfire";

BonfireManager::BonfireManager(BonfireManagerNeeds needs) : BonfireManagerNeeds(needs) {
    _buildNow.Listen(this, &BonfireManager::OnBuild);
}
void BonfireManager::OnBuild(const NewBuildValue& piece, engine::SceneObject& object) {
    if (piece.Uid != Bonfire) return;
    for (engine::SphereCollider* circle : object.GetAll<engine::SphereCollider>())
        if (circle->Trigger()) circle->SetRadius(_settings.BonfireMonsterProtectRadius);
}

void BonfireManager::Tick() {
    constexpr double period = 1;
    if (_clock.Game() < _nextTime || world::MapLocationManager::IsLoading) return;  // a place that loads has no fires
    _nextTime = _clock.Game() + period;
    const float distance = Nearest();
    PlayerInMonsterProtectCircle = distance <= _settings.BonfireMonsterProtectRadius;
    const bool recovers = distance <= _settings.BonfireRegenerationRadius;
    if (std::exchange(*PlayerInHpRegenerationCircle, recovers) != recovers)
        _characteristicChanged.Fire(recovers ? "Bonfire.up.on" : "Bonfire.up.off");
}
float BonfireManager::Nearest() {
    constexpr float none = 1'000'000;
    float nearest = none;
    for (const NewBuildFullValue& each : _pieces.GetExtended())
        if (each.Value->Uid == Bonfire)
            nearest = std::min(nearest, Distance(each.Value->Position.xz(), _player.Position().xz()));
    return nearest;
}

// Lights a fire once it stands.
class BonfireChangerAfterBuild final : public engine::Component, public IConstructionChangerAfterBuild {
public:
    FIELDS(_particles)
    void Change() override { _particles->SetActive(true); }

private:
    engine::Ref<engine::SceneObject> _particles;
};

// The story wishes for a fire: it is told to ask him for one only where none burns.
class ExtendStudyListener final : public engine::Implements<> {
public:
    ExtendStudyListener(app::StatisticsHappened& statisticsHappened, app::StatisticsAdd& statisticsAdd,
                        NewBuildProxyHelper& pieces) {
        statisticsHappened.Listen(this, [&](const std::string& key, int) {
            if (key == "want.start.bonfire" &&
                std::ranges::none_of(pieces.GetExtended(), [](auto& each) { return each.Value->Uid == Bonfire; }))
                statisticsAdd.Fire("start.bonfire.quest", 1);
        });
    }
};

}  // namespace building

SERVICE(building::BonfireManager)
SERVICE(building::ExtendStudyListener)
COMPONENT(building::BonfireChangerAfterBuild)
