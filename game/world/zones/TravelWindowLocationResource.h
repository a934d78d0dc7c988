#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace framework {
class TextLocalization;
}

namespace world {

struct LocationResource;

// A line that tells what a place yields, by stars.
class TravelWindowLocationResource final : public engine::Component {
public:
    FIELDS(_nameLocalization, _stars)
    void SetUp(const LocationResource& resource);
    void Clear();  // no star

private:
    engine::Ref<framework::TextLocalization> _nameLocalization;
    std::vector<engine::Ref<engine::SceneObject>> _stars;
};

}  // namespace world
