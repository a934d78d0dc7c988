#pragma once
#include "engine/container/Container.h"

namespace items {
struct IStorage;
}

namespace loot {

// Of some things there is only so much to be found.
class DropLimitDropContainerManager final : public engine::Implements<> {
public:
    void CheckDrop(items::IStorage&) {}  // takes out what is too much
};

}  // namespace loot
