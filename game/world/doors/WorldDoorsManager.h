#pragma once
#include "engine/container/Container.h"

#include <string>

namespace world {

class WorldDoorsManager final : public engine::Implements<> {
public:
    void SetActive(const std::string& /*uid*/) {}  // from now on it can be opened
};

}  // namespace world
