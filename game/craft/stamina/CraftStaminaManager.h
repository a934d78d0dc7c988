#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/time/Value.h"
#include "game/app/save/SavedRecord.h"
#include "game/craft/stamina/ICraftStaminaManager.h"

namespace app {
class ExtraSettings;
class GetServerTime;
}  // namespace app
namespace engine {
class Clock;
}
namespace framework {
struct IDataService;
}
namespace player {
class StartIngridients;
}

namespace craft {

struct StaminaSaveValue {
    float Current = 0, Max = 0;
    std::int64_t LastTimePlus = 0;  // from which the running period counts, in the server's ticks; 0: it is full
    FIELDS(Current, Max, LastTimePlus)
    bool operator==(const StaminaSaveValue&) const = default;
};

struct CraftStaminaManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<StaminaSaveValue, "stamina.saved"> _saved;
    app::ExtraSettings& _extraSettings;
    player::StartIngridients& _startIngridients;
    app::GetServerTime& _serverTime;
    framework::IDataService& _dataService;
    engine::Clock& _clock;
};

// The stamina refills by whole periods of the server's time, also while nobody plays.
class CraftStaminaManager final : public engine::Implements<ICraftStaminaManager, engine::ITickable>,
                                  CraftStaminaManagerNeeds {
public:
    static inline engine::Global<bool> IsNeedAddToFull{false, engine::Renew::WithScene};  // the next look finds it full

    static void FillNextTime(framework::IDataService& dataService);  // in any scene: fills it now, or in the next game

    explicit CraftStaminaManager(CraftStaminaManagerNeeds needs);
    int GetCurrent() override { return Snapshot().Current; }
    int GetMax() override { return Snapshot().Max; }
    StaminaGetValue Get() override;
    void Spend(int points) override;
    void Add(int points) override;
    void ListenChangeStamina(engine::Callback<StaminaGetValue> onChange) override;
    void UnListenChangeStamina(const engine::Callback<StaminaGetValue>& onChange) override {
        _onChange.Unlisten(onChange);
    }
    void Tick() override;

private:
    StaminaGetValue Snapshot() const;
    float Most() const;
    float Current() const;
    bool AddPoints(float points);  // whether it is full now
    void CheckRefill();
    void Refill(std::int64_t now);

    engine::Stream<StaminaGetValue> _onChange;
    double _nextCheck = 0;
};

}  // namespace craft
