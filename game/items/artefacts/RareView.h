#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace items {

// The background of a thing's rarity.
class RareView final : public engine::Component {
public:
    FIELDS(_backRare)
    void Show(int rare);  // 0 hides it

private:
    std::vector<engine::Ref<engine::SceneObject>> _backRare;  // from rarity 1 on
};

}  // namespace items
