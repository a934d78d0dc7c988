/*
 * Lays out the compass strip from a list of objects whose angles are already worked out. Each call
 * reuses the icons of the one before, makes new ones where a type runs short and hides those left
 * over. Only then are overlaps resolved, since that needs the final positions.
 */
#include "game/markers/compass/CompassPanelManager.h"

#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/markers/compass/CompassIconView.h"
#include "game/markers/compass/CompassObject.h"

#include <algorithm>
#include <cmath>

namespace markers {

// The look is copied under the strip. Empty entries in the list are passed over.
CompassIconView* CompassPanelView::Make(CompassIconType type) {
    const auto look = std::ranges::find_if(_icons, [&](const auto& each) { return each && each->Type == type; });
    return look == _icons.end() ? nullptr : &engine::Instantiate(**look, &Place->Object());
}

void CompassPanelManager::Show(const std::vector<CompassObject>& objects) {
    if (!_view) return;
    for (CompassIcon& icon : _views) icon.IsUse = false;
    for (const CompassObject& object : objects)
        if (CompassIconView* icon = object.Transform ? Take(object.Type) : nullptr) {
            // The minus puts positive angles on the left: on a strip 900 wide, 45 degrees lands at
            // -225 and 90 at the left end, -450. An angle of 91 falls just outside.
            icon->SetPosition(_view->Place->Width() / 2 * object.MyAngle / -90);
            icon->Show(object, _player.Position());
        }
    for (const CompassIcon& icon : _views) icon.View->Object().SetActive(icon.IsUse);
    CheckCross();
}
CompassIconView* CompassPanelManager::Take(CompassIconType type) {
    auto icon =
        std::ranges::find_if(_views, [&](const CompassIcon& each) { return !each.IsUse && each.View->Type == type; });
    // No free icon of this type is left, so the pool grows by one and keeps it for later calls.
    // The caller gets a pointer to the icon itself, which stays good when the vector moves its
    // entries.
    if (icon == _views.end()) {
        CompassIconView* made = _view->Make(type);
        if (!made) return nullptr;
        icon = _views.insert(_views.end(), {made});
    }
    icon->IsUse = true;
    return icon->View.Get();
}

void CompassPanelManager::CheckCross() {
    std::vector<CompassIconView*> crossed;
    const auto note = [&](CompassIconView* icon) {
        // An icon can cross several others, but is listed once.
        if (std::ranges::find(crossed, icon) == crossed.end()) crossed.push_back(icon);
    };
    for (std::size_t i = 0; i < _views.size(); ++i)
        for (std::size_t j = i + 1; j < _views.size(); ++j)
            if (_views[i].IsUse && _views[j].IsUse && IsCross(*_views[i].View, *_views[j].View))
                note(_views[i].View.Get()), note(_views[j].View.Get());
    // The first type in the list that is among the crossed icons wins, and its first icon stays
    // while the other crossed ones are hidden. If none of their types is listed, all stay visible.
    for (const CompassIconType type : _player.IsOutRaftNow() ? _settings.PriorityOutRaft : _settings.PriorityOnRaft) {
        const auto first = std::ranges::find(crossed, type, &CompassIconView::Type);
        if (first == crossed.end()) continue;
        for (CompassIconView* icon : crossed) icon->Object().SetActive(icon == *first);
        return;
    }
}
bool CompassPanelManager::IsCross(const CompassIconView& a, const CompassIconView& b) const {
    const float apart = std::abs(a.GetTransform().LocalPosition().x - b.GetTransform().LocalPosition().x);
    // Two centred icons touch at half the sum of their widths. With widths of 40 and 60 and a
    // margin of 5 they cross when less than 55 apart.
    return apart < (a.GetRectangle()->Width() + b.GetRectangle()->Width()) / 2 + _settings.PixelsCrossHide;
}

}  // namespace markers

COMPONENT(markers::CompassPanelView)
SERVICE(markers::CompassPanelManager)
