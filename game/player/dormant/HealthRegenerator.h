#pragma once
// Health that comes back by itself, up to half of what the level gives.

#include "game/framework/tables/Table.h"

#include <vector>

namespace app {
class PlayerManager;
}
namespace engine {
class Clock;
}
namespace ui {
struct PauseSettings;
}

namespace player {

class ExpData;
struct ICharacteristicManager;
struct IHealth;

class HealthRegenerationSettings final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_withoutCanopy, _healthByLevel)
    int GetAmountRegeneration(int canopyLevel) const;  // below 0: there is no canopy

private:
    int _withoutCanopy = 0;
    std::vector<int> _healthByLevel;
};

struct HealthRegeneratorManagerNeeds {
    using FromContainer = void;
    ICharacteristicManager& _characteristicsManager;
    const ExpData& _expData;
    app::PlayerManager& _playerManager;
    ui::PauseSettings& _pauseSettings;
    IHealth& _health;
    const engine::Clock& _clock;
};
class HealthRegeneratorManager final : public engine::Implements<engine::ITickable>, HealthRegeneratorManagerNeeds {
public:
    explicit HealthRegeneratorManager(HealthRegeneratorManagerNeeds needs);
    void Tick() override;

private:
    double _timer = 0;  // 0: it doesn't run
    int _goal = 0;
    bool _isPause = false;
};

}  // namespace player
