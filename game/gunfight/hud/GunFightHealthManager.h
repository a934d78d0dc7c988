#pragma once
#include "engine/container/Container.h"
#include "game/gunfight/hud/IGunFightHealth.h"

#include <string>

namespace app {
struct DamageWithPosition;
}
namespace framework {
struct PlaySoundSignal;
}

namespace gunfight {

class GunFightPause;

class GunFightHealthManager final : public engine::Implements<IGunFightHealth, engine::IInitializable> {
public:
    static constexpr float MAX_LIFE = 100;

    GunFightHealthManager(app::DamageWithPosition& damage, GunFightAddHealthSignal& addHealth,
                          framework::PlaySoundSignal& playSound, GunFightPause& pause);
    void Initialize() override { Tell(); }
    void ListenChangeHealth(engine::Callback<float, float> onChange) override { _onChange.Listen(std::move(onChange)); }
    void ListenDamagePosition(engine::Callback<float, engine::Vector3> onDamage) override {
        _onDamagePosition.Listen(std::move(onDamage));
    }
    float GetCurrentHealth() const override { return _currentLife; }
    float GetMaxHealth() const override { return MAX_LIFE; }

private:
    void OnDamageShow(const std::string& source, int damage, engine::Vector3 from);
    void OnAddHealth(int amount);
    void Tell() { _onChange.Fire(_currentLife, MAX_LIFE); }

    framework::PlaySoundSignal& _playSound;
    GunFightPause& _pause;
    float _currentLife = MAX_LIFE;
    engine::Signal<float, float> _onChange;
    engine::Signal<float, engine::Vector3> _onDamagePosition;
};

}  // namespace gunfight
