#pragma once
#include "engine/container/Container.h"

#include <string>

namespace player {

// Which things a skill is for. None is known yet.
class SkillEffectsHelper final : public engine::Implements<> {
public:
    static bool IsItemInGroup(const std::string& /*group*/, const std::string& /*item*/) { return false; }
    static bool IsItemForCreateClass(const std::string& /*itemClass*/, const std::string& /*item*/) { return false; }
    static bool IsRecipeInStation(const std::string& /*station*/, const std::string& /*recipe*/) { return false; }
    void ChangeArmor() {}  // after a skill or perk for it has changed
    void ChangeMaxHP() {}
};

}  // namespace player
