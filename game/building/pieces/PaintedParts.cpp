#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/player/figure/ISkinsDataService.h"

namespace building {

// Paints the parts below it that are called `_part`; they are white in its shape.
class PaintedParts final : public engine::Component, public player::ISkinComponent {
public:
    FIELDS(_part, _plain)
    void Set(engine::Color color) override {
        _isPainted = true;
        for (engine::Renderer* part : Object().GetAllBelow<engine::Renderer>(engine::Inactive::Include))
            if (part->Object().Name() == _part) part->OwnMaterial().SetColor(color.WithAlpha(1));
    }

private:
    void Awake() override {
        if (!_isPainted) Set(_plain);
    }
    std::string _part = "Boards";
    engine::Color _plain;  // until the player has chosen one
    bool _isPainted = false;
};

}  // namespace building

COMPONENT(building::PaintedParts)
