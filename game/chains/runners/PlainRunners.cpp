// Steps that are done in the moment in which they begin.

#include "engine/container/Service.h"
#include "game/actions/weapons/EAttackMode.h"
#include "game/app/settings/GameSettings.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/chains/runners/StepRunner.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/world/places/ERaftType.h"

namespace chains {

struct EmptyStep {
    explicit EmptyStep(const StepParameters&) {}
};
// Only opens and closes what its row says.
class EmptyRunner final : public AStepRunner<EmptyStep> {
public:
    explicit EmptyRunner(StepRunnerNeeds needs) : AStepRunner(EStep::Empty, needs) {}

private:
    void Begin(const RunningStep& running, const EmptyStep&) override { End(running); }
};

struct RaftStep {
    explicit RaftStep(const StepParameters& row) : RaftType(row.Get("raftType:", world::ERaftType::None)) {}
    world::ERaftType RaftType;
};
class RaftRunner final : public AStepRunner<RaftStep> {
public:
    RaftRunner(StepRunnerNeeds needs, building::NewBuildProxyBuilder& builder)
        : AStepRunner(EStep::Zude, needs), _builder(builder) {}

private:
    void Begin(const RunningStep& running, const RaftStep& step) override {
        _builder.LoadRaft(step.RaftType);
        End(running);
    }
    building::NewBuildProxyBuilder& _builder;
};

struct AttackModeStep {
    explicit AttackModeStep(const StepParameters& row) : AttackMode(row.Get("mode:", actions::EAttackMode::Advanced)) {}
    actions::EAttackMode AttackMode;
};
class AttackModeRunner final : public AStepRunner<AttackModeStep> {
public:
    AttackModeRunner(StepRunnerNeeds needs, app::GameSettings& settings, menus::SettingsSaved& saved)
        : AStepRunner(EStep::AttackMode, needs), _settings(settings), _saved(saved) {}

private:
    void Begin(const RunningStep& running, const AttackModeStep& step) override {
        _settings.SetAttackMode(step.AttackMode);
        _settings.Save();
        _saved.Fire();
        End(running);
    }
    app::GameSettings& _settings;
    menus::SettingsSaved& _saved;
};

}  // namespace chains

SERVICE(chains::EmptyRunner)
SERVICE(chains::RaftRunner)
SERVICE(chains::AttackModeRunner)
