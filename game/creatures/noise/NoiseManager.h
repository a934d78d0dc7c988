#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Maths.h"

namespace actions {
class Movement;
enum class NoiseType;
struct NoiseHappened;
}  // namespace actions
namespace money {
struct ISubscriptionState;
}

namespace creatures {

struct AnxietyChange;
struct AnxietyDrop;
struct AnxietyMax;
class FightPause;
class NoiseIndicatorManager;
struct NoiseSettings;

struct NoiseManagerNeeds {
    using FromContainer = void;
    const NoiseSettings& _settings;
    actions::NoiseHappened& _noiseHappened;
    AnxietyMax& _anxietyMax;
    AnxietyDrop& _anxietyDrop;
    AnxietyChange& _anxietyChange;
    NoiseIndicatorManager& _indicator;
    actions::Movement& _player;
    money::ISubscriptionState& _subscription;
    const FightPause& _pause;
};

// Keeps two meters. The player's noise on the ground fills the first; while it is full the second, anxiety, rises, and
// at its top the burrower comes. On open sand anxiety never falls again.
class NoiseManager final : public engine::Implements<engine::ITickable>, NoiseManagerNeeds {
public:
    explicit NoiseManager(NoiseManagerNeeds needs);
    // Any noise fills the ring at once, and the burrower comes: for one quest.
    static inline engine::Global<bool> NEED_FAST_NOISE{false, engine::Renew::WithScene};

    void Tick() override;
    void SetAnxiety(float anxiety, bool up);  // `up`: only raises it, else only lowers it
    float Noise() const { return _noise; }
    float Anxiety() const { return _anxiety; }
    bool IsAnxietyMax() const;

private:
    void OnHappened(actions::NoiseType type);
    void OnAnxietyMax(bool isMax);
    void OnAnxietyDrop(float blockTime);
    float GetNoise(actions::NoiseType type) const;
    bool IsCalm() const;  // after a kill
    bool IsBlockNoise() const;
    bool IsInGoodPlace() const;
    bool IsInDanger() const;

    void NoiseDown(double now);
    void NoiseChange(float seconds);
    bool AnxietyUp(float seconds);  // whether it rises
    void AnxietyDown(float seconds);

    float _noise = 0, _nextNoise = 0;  // as shown, and what that moves towards
    float _noiseBeforeFall = 0, _anxiety = 0;
    double _timeLastNoise = 0, _calmUntil = 0, _lastTick = 0;  // as FightPause counts them
};

}  // namespace creatures
