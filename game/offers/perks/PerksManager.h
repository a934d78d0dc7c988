#pragma once
#include "engine/container/Container.h"

#include <string>

namespace offers {

enum class PerkNames;

struct PerkAddSignal : engine::Signal<int /*cards*/, std::string /*placement*/> {};

// Turns the levels of the player's perks into the factors that others read.
class PerksManager final : public engine::Implements<> {
public:
    static float GetCurrentCoef(PerkNames) { return 1; }  // 1 without that perk
    void ChangeAllCoefs() {}
    void PerkChange(PerkNames) {}  // after a new level
};

}  // namespace offers
