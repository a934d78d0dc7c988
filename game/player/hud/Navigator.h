#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace actions {
class Movement;
}
namespace engine {
class Image;
}
namespace loot {
class InteractionManager;
}

namespace player {

class UiPointer;

// An arrow that turns to the nearest area where something is to be done, while there is one.
class Navigator final : public engine::Component {
public:
    void Inject(actions::Movement* player, UiPointer& pointer, loot::InteractionManager& interaction);
    FIELDS(_arrow)
    OPERATIONS(ShowNearInteractionObject, Hide)
    void ShowNearInteractionObject();
    void Hide();

private:
    void Awake() override;
    void Update() override;
    engine::Transform* GetNearest() const;

    engine::Ref<actions::Movement> _player;
    UiPointer* _pointer = nullptr;
    loot::InteractionManager* _interaction = nullptr;
    engine::Ref<engine::Image> _arrow;
    engine::Tween _turn;
};

}  // namespace player
