#pragma once
#include "engine/container/Container.h"
#include "game/player/health/IHealth.h"

#include <algorithm>

namespace player {

// Nobody is hurt yet.
class HealthManager final : public engine::Implements<IHealth, engine::IDisposable> {
public:
    float GetCurrent() const override { return _current; }
    float GetMax() const override { return 100; }
    void Respawn(app::RespawnType, int /*level*/) override { _current = GetMax(); }
    void RefreshMax() override {}
    void Change(int amount, const std::string& /*kind*/) override {
        _current = std::clamp(_current + static_cast<float>(amount), 0.f, GetMax());
    }
    void Dispose() override {}

private:
    float _current = 100;
};

}  // namespace player
