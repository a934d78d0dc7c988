// Steps that lead the player, or his eyes, to a point of the place.

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/time/Later.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/MovementController.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/points/ChainPoint.h"
#include "game/chains/points/ChainPointManager.h"
#include "game/chains/runners/StepRunner.h"
#include "game/ui/windows/SmoothDisappearManager.h"

#include <algorithm>

namespace chains {

struct MoveToStep {
    explicit MoveToStep(const StepParameters& row)
        : PointUid(row.Get("point:")), Block(row.Get("block:", false)), IsTeleport(row.Get("isTeleport:", false)) {}
    std::string PointUid;
    bool Block, IsTeleport;
};
struct LookAtStep {
    explicit LookAtStep(const StepParameters& row) : PointUid(row.Get("point:")), Block(row.Get("block:", false)) {
        engine::Parse(row.Get("seconds:"), Seconds);
    }
    std::string PointUid;
    bool Block;
    float Seconds = 1;
};

struct PointRunnerNeeds {
    using FromContainer = void;
    ChainPointManager& _points;
    ChainPointsInitialized& _pointsInitialized;
};

// As long as the point isn't there, the step waits for the next place.
template <class Step>
class PointRunner : public AStepRunner<Step>, protected PointRunnerNeeds {
protected:
    PointRunner(EStep type, const StepRunnerNeeds& needs, const PointRunnerNeeds& own)
        : AStepRunner<Step>(type, needs, true), PointRunnerNeeds(own) {
        _pointsInitialized.Listen(this, [this] {
            for (const RunningStep& each : std::vector(_waiting))
                if (std::ranges::count(_waiting, each)) Begin(each, this->Told(*each.Step));
        });
    }
    virtual void Go(const RunningStep& running, const Step& step, engine::Vector3 point) = 0;

private:
    void Begin(const RunningStep& running, const Step& step) final {
        std::erase(_waiting, running);
        if (const ChainPoint* point = _points.TryGetPoint(step.PointUid))
            Go(running, step, point->Position());
        else
            _waiting.push_back(running);
    }
    void BreakOff(const RunningStep& running) override { std::erase(_waiting, running); }
    std::vector<RunningStep> _waiting;
};

class MoveToRunner final : public PointRunner<MoveToStep> {
public:
    MoveToRunner(StepRunnerNeeds needs, PointRunnerNeeds points, app::AutoMoveToPosition& move,
                 actions::MovementController& movement)
        : PointRunner(EStep::MoveTo, needs, points), _move(move), _movement(movement) {}

private:
    void Go(const RunningStep& running, const MoveToStep& step, engine::Vector3 point) override {
        const engine::Callback<> end(this, [this, running] { End(running); });
        const bool waits = step.Block && !step.IsTeleport;  // who may not walk answers at once
        if (step.IsTeleport)
            _movement.SetPosition(point);
        else
            _move.Fire({.Position = point,
                        .MinSqrDistance = 1,
                        .TurningTime = 1,
                        .OnComplete = waits ? end : engine::Callback<>(),
                        .OnCancel = waits ? end : engine::Callback<>()});
        if (!waits) end();
    }
    app::AutoMoveToPosition& _move;
    actions::MovementController& _movement;
};

class LookAtRunner final : public PointRunner<LookAtStep> {
public:
    LookAtRunner(StepRunnerNeeds needs, PointRunnerNeeds points, app::PlayerLookAt& lookAt, engine::Later& later,
                 engine::Lazy<ui::SmoothDisappearManager> hud)
        : PointRunner(EStep::LookAt, needs, points), _lookAt(lookAt), _later(later), _hud(std::move(hud)) {}

private:
    void Go(const RunningStep& running, const LookAtStep& step, engine::Vector3 point) override {
        _lookAt.Fire(point, step.Seconds);
        if (!step.Block) return End(running);
        _hud->Hide();  // nothing lies over what he is shown
        ++_shown;
        _later.In(this, step.Seconds, [this, running] {  // whatever became of the turn
            End(running);
            if (--_shown == 0) _hud->Disappear(false);  // unless the next look follows at once
        });
    }
    app::PlayerLookAt& _lookAt;
    engine::Later& _later;
    engine::Lazy<ui::SmoothDisappearManager> _hud;  // made after the story begins
    int _shown = 0;
};

}  // namespace chains

SERVICE(chains::MoveToRunner)
SERVICE(chains::LookAtRunner)
