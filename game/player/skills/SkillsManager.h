#pragma once
#include "engine/container/Container.h"

namespace player {

class SkillsManager final : public engine::Implements<> {
public:
    int SkillCount() const { return 0; }  // learned ones
};

}  // namespace player
