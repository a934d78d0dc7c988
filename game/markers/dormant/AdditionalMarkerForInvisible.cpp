#include "game/markers/dormant/AdditionalMarkerForInvisible.h"

#include "engine/core/Find.h"
#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"

namespace markers {

using engine::Vector2, engine::Vector3;

void AdditionalMarkerForInvisible::Follow(const std::string& marker, engine::Transform& thing) {
    const NamedIcon* row = engine::FindBy(_icons, &NamedIcon::Marker, marker);
    ui::UISupport::SetSprite(_image.Get(), row ? row->Icon : "");
    _thing = &thing;
}

void AdditionalMarkerForInvisible::LateUpdate() {
    constexpr float aside = 60;  // degrees from where he looks
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    const Vector3 way = eyes && _thing ? _thing->Position() - eyes->GetTransform().Position() : Vector3();
    const bool isAside = eyes && _thing && engine::Angle(eyes->GetTransform().Forward(), way) >= aside;
    _image->Object().SetActive(isAside);
    if (!isAside) return;
    // From the middle straight to the border. What lies exactly behind is shown below.
    Vector2 towards = eyes->GetTransform().DirectionToLocal(way).xy().Normalized();
    if (towards == Vector2()) towards = {0, -1};
    const Vector2 room = (GetWorld().Get<engine::Interface>().Size() - GetRectangle()->Size()) / 2;
    const float length =
        std::min(room.x / std::max(std::abs(towards.x), 0.001f), room.y / std::max(std::abs(towards.y), 0.001f));
    GetTransform().SetPosition({towards.x * length, towards.y * length, 0});
}

}  // namespace markers

COMPONENT(markers::AdditionalMarkerForInvisible)
