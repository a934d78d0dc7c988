#pragma once
#include "engine/container/Container.h"

#include <string>

namespace items {
struct IStorage;
}
namespace loot {
class DropContainerComponent;
}

namespace player {

// The body that the player left behind, with his things. There is none yet.
class DropManCreator final : public engine::Implements<> {
public:
    loot::DropContainerComponent* Get() const { return nullptr; }
    void ChangeDrop(const std::string& /*container*/, items::IStorage&) {}  // its window has closed; others are ignored
};

}  // namespace player
