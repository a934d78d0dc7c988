#pragma once
#include "engine/container/Container.h"

#include <string>

namespace building {
class NewBuildProxyHelper;
}
namespace items {
struct Recipe;
}

namespace chains {

// Answers what a badge on a recipe would ask. Nobody asks.
class RedMarkManager final : public engine::Implements<> {
public:
    explicit RedMarkManager(building::NewBuildProxyHelper& builder) : _builder(builder) {}
    bool IsBuilded(const items::Recipe& recipe) const;
    bool IsSingle(const items::Recipe* recipe) const;

private:
    building::NewBuildProxyHelper& _builder;
};

}  // namespace chains
