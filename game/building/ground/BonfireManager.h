#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace actions {
class Movement;
}
namespace app {
struct CharacteristicChanged;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Clock;
class SceneObject;
}  // namespace engine

namespace building {

class NewBuildProxyHelper;
struct BuildNow;
struct NewBuildValue;

struct BonfireManagerNeeds {
    using FromContainer = void;
    NewBuildProxyHelper& _pieces;
    actions::Movement& _player;
    const app::ExtraSettings& _settings;
    BuildNow& _buildNow;
    app::CharacteristicChanged& _characteristicChanged;
    engine::Clock& _clock;
};

// Near a watch fire the player is safe from the burrower, which NoiseManager calls; nearer still he recovers.
class BonfireManager final : public engine::Implements<engine::ITickable>, BonfireManagerNeeds {
public:
    static inline engine::Global<bool> PlayerInMonsterProtectCircle{false, engine::Renew::WithScene};
    static inline engine::Global<bool> PlayerInHpRegenerationCircle{false, engine::Renew::WithScene};

    explicit BonfireManager(BonfireManagerNeeds needs);
    void Tick() override;

private:
    void OnBuild(const NewBuildValue& piece, engine::SceneObject& object);
    float Nearest();  // metres to the next fire; the height doesn't count
    double _nextTime = 0;
};

}  // namespace building
