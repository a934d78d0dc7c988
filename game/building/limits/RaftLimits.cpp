// What limits building on the raft.

#include "engine/container/Service.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/limits/IBuildLimit.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/preview/PreviewTrigger.h"

namespace building {
namespace {

bool IsOnGround() { return ExtendBuildManager::BuildKey != NewBuildKey::Raft_Island; }

}  // namespace

class MaxFloorsLimit final : public engine::Implements<IBuildLimit> {
public:
    explicit MaxFloorsLimit(NewBuildSettings& settings) : _settings(settings) {}
    std::string AlertIfNotOk() const override { return "Max.Floors"; }
    bool IsOk(engine::Vector3 position, const NewConstructionsValue& construction) override {
        const float lowest = _settings.Height * static_cast<float>(_settings.MaxFloor);
        return IsOnGround() || position.y >= lowest ||
               (construction.Type == NewConstructionTypes::Ladder && position.y > lowest - _settings.Height);
    }

private:
    NewBuildSettings& _settings;
};

class SandLimit final : public engine::Implements<IBuildLimit, IBuildLimitWithTrigger> {
public:
    std::string AlertIfNotOk() const override { return "Sand.Limit"; }
    void SetTrigger(PreviewTrigger& trigger) override { _trigger = &trigger; }
    bool IsOk(engine::Vector3, const NewConstructionsValue&) override {
        return IsOnGround() || !_trigger || !_trigger->IsCollide() || _trigger->CollideTag() != "Sand";
    }

private:
    engine::Ref<PreviewTrigger> _trigger;
};

}  // namespace building

SERVICE(building::MaxFloorsLimit)
SERVICE(building::SandLimit)
