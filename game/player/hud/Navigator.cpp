#include "game/player/hud/Navigator.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/loot/areas/InteractionManager.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/player/hud/UiPointer.h"

#include <algorithm>
#include <cmath>

namespace player {

using engine::Vector3;

void Navigator::Inject(actions::Movement* player, UiPointer& pointer, loot::InteractionManager& interaction) {
    _player = player, _pointer = &pointer, _interaction = &interaction;
}
void Navigator::Awake() {
    GetTransform().SetFirstSibling();  // under all others
    Hide();
}
void Navigator::ShowNearInteractionObject() {
    Object().SetActive(true);
    _arrow->Object().SetActive(true);
}
void Navigator::Hide() { _arrow->Object().SetActive(false); }

void Navigator::Update() {
    if (!_arrow->Object().Active() || !_player) return;
    const engine::Transform* nearest = GetNearest();
    if (!nearest) return Hide();
    const Vector3 offset = nearest->Position() - _player->Position();
    if (Dot(_player->GetTransform().Forward(), offset) < 0) return;  // behind him it keeps its angle

    const Vector3 there = _pointer->WorldToScreenPoint(nearest->Position());
    const engine::Vector2 here = GetWorld().Get<engine::Interface>().ToScreen(_arrow->GetRectangle()->Center());
    const float x = there.x - here.x, y = std::abs(there.y - here.y);
    const float angle = std::clamp(-std::atan2(x, y) * 57.29578f, -90.f, 90.f);
    _turn =
        GetWorld().Get<engine::Tweens>().Turn(_arrow->GetTransform(), engine::Quaternion::Euler(0, 0, angle), 0.05f);
}
engine::Transform* Navigator::GetNearest() const {
    engine::Transform* nearest = nullptr;
    float least = 150;
    for (const auto& each : _interaction->MyComponents()) {
        if (!each) continue;
        const float distance = Distance(each->GetTransform().Position(), _player->Position());
        if (distance < least) least = distance, nearest = &each->GetTransform();
    }
    return nearest;
}

}  // namespace player

COMPONENT(player::Navigator)
