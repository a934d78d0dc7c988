// What breaks steps off, and of which kinds.

#include "engine/container/Service.h"
#include "engine/time/Value.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/interrupts/IInterruptEventListener.h"
#include "game/chains/rows/ChainsData.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/world/places/MapLocationSignals.h"

namespace chains {

class AInterruptEventListener : public engine::Implements<IInterruptEventListener> {
public:
    virtual ~AInterruptEventListener() = default;
    bool IsForStep(const ChainStepValue& row) const override { return Has(_steps, row.Type); }
    engine::Signal<>& OnInterrupt() final { return _onInterrupt; }

protected:
    explicit AInterruptEventListener(EStep steps) : _steps(steps) {}
    void Invoke() { _onInterrupt.Fire(); }

private:
    const EStep _steps;
    engine::Signal<> _onInterrupt;
};

// The game is folded away, or its scene ends.
class ExitListener final : public engine::Extends<AInterruptEventListener, engine::IDisposable> {
public:
    explicit ExitListener(app::ApplicationProxy& application)
        : Extends(EStep::Cutscene | EStep::ScreenHint | EStep::Dialog | EStep::UiGuide | EStep::MotionSplash) {
        application.OnAppFoldWithoutAd().OnChange(this, [this](bool folded) {
            if (folded) Invoke();
        });
    }
    void Dispose() override { Invoke(); }
};

class PlayerAttackedListener final : public AInterruptEventListener {
public:
    PlayerAttackedListener(enemies::EnemyDetectTarget& detect, creatures::MonsterSummon& summon)
        : AInterruptEventListener(EStep::ScreenHint | EStep::UiGuide) {
        detect.Listen(this, [this](creatures::IEnemyModel&, creatures::IEnemyTarget* target, int, const std::string&) {
            if (target && target->MyType() == creatures::EnemyTargetType::Player) Invoke();
        });
        summon.Listen(this, [this](creatures::EnemyModel&) { Invoke(); });
    }
};

// Moving a piece was given up.
class ReplaceExitListener final : public AInterruptEventListener {
public:
    explicit ReplaceExitListener(building::replace::Reset& reset) : AInterruptEventListener(EStep::Everything) {
        reset.Listen(this, [this] { Invoke(); });
    }
    bool IsForStep(const ChainStepValue& row) const override {
        return Has(row.Flags, EStepFlags::InterruptOnResetReplace);
    }
};

class BackSystemButtonInterruptEventListener final : public AInterruptEventListener {
public:
    explicit BackSystemButtonInterruptEventListener(app::ApplicationProxy& application)
        : AInterruptEventListener(EStep::UiGuide) {
        application.OnSystemBack().Listen(this, [this] { Invoke(); });
    }
};

class ExitLocationListener final : public AInterruptEventListener {
public:
    explicit ExitLocationListener(world::MapLocationUnload& unload)
        : AInterruptEventListener(EStep::ScreenHint | EStep::UiGuide) {
        unload.Listen(this, [this] { Invoke(); });
    }
};

}  // namespace chains

SERVICE(chains::ExitListener)
SERVICE(chains::PlayerAttackedListener)
SERVICE(chains::ReplaceExitListener)
SERVICE(chains::BackSystemButtonInterruptEventListener)
SERVICE(chains::ExitLocationListener)
