#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/player/figure/ISkinsDataService.h"

#include <algorithm>

namespace building {

// Paints what is called "Boards" below it.
class PaintedParts final : public engine::Component, public player::ISkinComponent {
public:
    void Set(engine::Color color) override {
        constexpr float overWood = 1.5f;  // which is dark itself
        const auto block = std::make_shared<engine::PropertyBlock>();
        block->SetColor("_Color", {color.r * overWood, color.g * overWood, color.b * overWood, 1});
        for (engine::Renderer* part : Object().GetAllBelow<engine::Renderer>(engine::Inactive::Include))
            if (part->Object().Name() == "Boards") part->SetProperties(block);
    }
};

}  // namespace building

COMPONENT(building::PaintedParts)
