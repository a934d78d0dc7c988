#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/player/health/IHealth.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class AbTestManager;
class PlayerManager;
struct CharacteristicChanged;
struct Die;
struct EffectDamage;
struct OnInterfaceInitialized;
}  // namespace app
namespace creatures {
struct AdaptiveDifficultySignal;
}
namespace items {
struct IPlayerParameters;
struct PlayerParametersRefresh;
}  // namespace items

namespace player {

class ExpData;
class InvulnerableManager;
class NearDeathStarter;
class StatusesSettings;

struct SavedHealth {
    int Current = 0;  // of somebody who hasn't played yet
    void DescribeValue(engine::Fields& fields) { fields.Value(Current); }
    bool operator==(const SavedHealth&) const = default;
};

struct HealthManagerNeeds {
    using FromContainer = void;
    StatusesSettings& _statusesSettings;
    ExpData& _expData;
    items::IPlayerParameters& _playerParameters;
    items::PlayerParametersRefresh& _playerParametersRefresh;
    app::Die& _die;
    app::EffectDamage& _effectDamage;
    app::CharacteristicChanged& _characteristicChanged;
    app::OnInterfaceInitialized& _onInterfaceInitialized;
    creatures::AdaptiveDifficultySignal& _adaptiveDifficultySignal;
    app::PlayerManager& _playerManager;
    app::AbTestManager& _abTestManager;
    ads::AnalyticsRaft& _analyticsRaft;
    NearDeathStarter& _nearDeathStarter;
    InvulnerableManager& _invulnerableManager;
    app::SavedRecord<SavedHealth, "c.p.h"> _saved;
};

// The player's health: whole points, up to a maximum that grows with him. Below 1 he is asked whether to live on, or
// dies.
class HealthManager final : public engine::Implements<IHealth>, HealthManagerNeeds {
public:
    explicit HealthManager(HealthManagerNeeds needs);
    float GetCurrent() const override { return static_cast<float>(_current); }
    float GetMax() const override { return static_cast<float>(_max); }  // 0 until somebody needs it
    void Respawn(app::RespawnType type, int level) override;
    void RefreshMax() override;
    void Change(int amount, const std::string& kind) override;

private:
    enum class State { Alive, Asked, Dying };
    void RefreshMax(int level);
    void SettleIn();
    void AnnounceLow();
    void Save();
    bool IsSpared(const std::string& kind) const;
    void Fall(const std::string& kind);
    void OnAnswer(bool yes, const std::string& kind);

    int _max = 0, _current;
    bool _isRestored = true;  // and the maximum still grows back to what it was
    State _state;
};

}  // namespace player
