#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/AudioActivity.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/statistics/StatisticsValidators.h"
#include "game/building/ghosts/GhostBuild.h"
#include "game/building/ghosts/GhostBuildSaveService.h"
#include "game/building/ghosts/IGhostBuildState.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/world/places/MapLocationSignals.h"

namespace building {

struct GhostBuildSystemNeeds {
    using FromContainer = void;
    IGhostBuildState& _state;
    GhostBuildSaveService& _saved;
    app::StatisticsValidatorsService& _validators;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _statisticsHappened;
    world::MapLocationCreated& _mapLocationCreated;
    markers::InteractiveLongUnlockCompleted& _longUnlockCompleted;
    const actions::ArmsData& _armsData;
    world::AudioPlayer& _audioPlayer;
    engine::Random& _random;
};

// Shows the ghost buildings of a place when the story has come so far, and finishes them when their work is done.
class GhostBuildSystem final : public engine::Implements<>, GhostBuildSystemNeeds {
public:
    explicit GhostBuildSystem(GhostBuildSystemNeeds needs)
        : GhostBuildSystemNeeds(needs), _audioActivity(_armsData, _audioPlayer, _random) {
        _mapLocationCreated.Listen(this, [this](const std::string&, engine::SceneObject& root) { Restore(root); });
        _statisticsHappened.Listen(this, [this](const std::string&, int) { ActivateDue(); });
        _longUnlockCompleted.Listen(this, [this](engine::Transform& point) {
            if (auto* build = point.Get<GhostBuild>()) Build(*build);
        });
    }

private:
    void Restore(engine::SceneObject& root) {
        for (GhostBuild* build : root.GetAllBelow<GhostBuild>(engine::Inactive::Include)) {
            _state.Register(*build);
            const GhostBuildSaveValue* saved = _saved.TryGet(build->Uid());
            if (saved && saved->IsActive) build->Activate();
            if (saved && saved->IsBuild) build->Build();
        }
    }
    void ActivateDue() {
        for (const engine::Ref<GhostBuild>& build : std::vector(_state.GetAllBuilds())) {
            const auto* trigger = build ? build->Get<app::StatisticsTriggerComponent>() : nullptr;
            if (!trigger || build->IsActive || build->IsBuild || !_validators.IsValid(trigger->StatisticsValidatorUid))
                continue;
            build->Activate();
            Keep(*build, "ghost.build.active.");
        }
    }
    void Build(GhostBuild& build) {
        _audioActivity.UpdateAudioData("Hammer");
        _audioActivity.PlayRandomActionAudio();
        build.Build();
        Keep(build, "ghost.build.built.");
    }
    void Keep(const GhostBuild& build, const std::string& event) {
        _saved.Set(build.Uid(), build.IsActive, build.IsBuild);
        _statisticsAdd.Fire(event + build.Uid(), 1);
    }
    actions::AudioActivity _audioActivity;
};

}  // namespace building

SERVICE(building::GhostBuildSystem)
