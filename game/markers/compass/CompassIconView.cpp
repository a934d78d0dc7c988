/*
 * Shows one compass icon: the distance in whole metres, and an opacity that hints at where the
 * object lies.
 */
#include "game/markers/compass/CompassIconView.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/markers/compass/CompassObject.h"

#include <algorithm>
#include <cmath>

namespace markers {

void CompassIconView::Show(const CompassObject& object, engine::Vector3 player) {
    constexpr float storey = 1.5f;  // metres
    const engine::Vector3 way = object.Transform->Position() - player;
    _distanceText->SetText(engine::ToText(engine::RoundToInt(way.Length())));
    // A perk card fades with height in either direction: up to 1.5 metres it is fully seen, at 3
    // metres half. The others are halved beyond 90 degrees, which the collector marks as 91.
    if (Type == CompassIconType::PerkCard)
        _canvasGroup->SetAlpha(storey / std::max(storey, std::abs(way.y)));
    else
        _canvasGroup->SetAlpha(std::abs(object.MyAngle) > 90 ? 0.5f : 1);
}
void CompassIconView::SetPosition(float offset) { GetTransform().SetLocalPosition({offset, 0, 0}); }

}  // namespace markers

COMPONENT(markers::CompassIconView)
