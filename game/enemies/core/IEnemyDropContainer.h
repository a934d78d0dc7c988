#pragma once
#include <string>

namespace enemies {

struct IEnemyDropContainer {
    virtual ~IEnemyDropContainer() = default;
    virtual void Create(const std::string& containerUid) = 0;  // the body becomes loot
};

}  // namespace enemies
