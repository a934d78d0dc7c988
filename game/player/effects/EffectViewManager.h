#pragma once
#include "engine/container/Container.h"

#include <string>

namespace player {

struct EffectData;

// Icons of running effects on the HUD, one for each head. They aren't drawn yet.
class EffectViewManager final : public engine::Implements<> {
public:
    void Create(const EffectData&) {}  // in place of the one with the same head
    void Remove(const std::string& /*uid*/) {}
    void SetRemainingTime(const EffectData&, int /*seconds*/) {}
    void Action(const EffectData&) {}  // its icon beats once
};

}  // namespace player
