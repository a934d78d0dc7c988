#pragma once
#include "engine/container/Container.h"

namespace app {
struct CharacteristicChanged;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Later;
}

namespace player {

// For some seconds after the player has come back nothing hurts him.
class InvulnerableManager final : public engine::Implements<> {
public:
    InvulnerableManager(app::ExtraSettings& extraSettings, app::CharacteristicChanged& characteristicChanged,
                        engine::Later& later)
        : _extraSettings(extraSettings), _characteristicChanged(characteristicChanged), _later(later) {}
    void SetInvulnerable();  // the first to end ends them all

private:
    app::ExtraSettings& _extraSettings;
    app::CharacteristicChanged& _characteristicChanged;
    engine::Later& _later;
};

}  // namespace player
