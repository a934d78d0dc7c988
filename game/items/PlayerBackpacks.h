#pragma once
// Which storages are the player's.

#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace items {

struct BackpackVariants {
    std::string Uid;      // of its storage
    std::string ItemUid;  // the backpack to wear
    int Size = 0;
};

class ExtendableBackpackSettings final : public engine::Implements<> {
public:
    const std::vector<BackpackVariants>& Variants() const { return _backpackVariants; }

private:
    const std::vector<BackpackVariants> _backpackVariants;
};

class PlayerBackpacksManager final : public engine::Implements<> {
public:
    void Init() {}
};

}  // namespace items
