#include "game/markers/scene/HudCover.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Graphic.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Text.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/hud/MouseFade.h"
#include "game/markers/pointer/RoundPointerPanelManager.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/ui/windows/WindowLayers.h"

#include <algorithm>
#include <cmath>
#include <initializer_list>

namespace markers {

using engine::Canvas, engine::Rect, engine::Vector2, engine::Vector3;

HudCover::HudCover(HudCoverNeeds needs) : HudCoverNeeds(needs), _interface(_world.Get<engine::Interface>()) {}

void HudCover::LateTick() {
    const engine::Camera* eyes = engine::Camera::Main(_world);
    if (!eyes) return;
    const Vector2 screen = _interface.Size();
    _parts.clear(), _words.clear(), _firm.clear();
    for (const ui::UiLayer* layer : std::initializer_list<const ui::UiLayer*>{&_controls, &_dialogs})
        for (const engine::Drawn& part : _interface.DrawnOn(layer->Canvas())) {
            if (dynamic_cast<const engine::Text*>(part.What)) _words.push_back(part.On);
            const bool isShade = part.On.width > screen.x / 2 && part.On.height > screen.y / 2;
            const engine::SceneObject& object = part.What->Object();
            if (isShade || object.GetAbove<RoundPointerPanelView>()) continue;  // the latter leads to what it covers
            _parts.push_back(part.On);
            const auto* fade = object.GetAbove<actions::MouseFade>();
            if (!fade || !fade->IsPale()) _firm.push_back(part.On);
        }
    constexpr float seconds = 0.2f, gone = 0.002f;  // not nothing: what isn't drawn has no place
    const float step = _clock.Delta() / seconds;
    const InteractivePointComponent* read = _points.Open();  // E presses its button, so he has to see it
    for (Canvas* sign : _interface.Canvases()) {
        if (sign->GetKind() != Canvas::Kind::World) continue;
        const bool isRead = read && sign->Object().GetAbove<InteractivePointComponent>() == read;
        const bool fades = !isRead && Covers(PlaceOf(*sign, *eyes), _parts);
        sign->SetAlpha(std::clamp(sign->Alpha() + (fades ? -step : step), gone, 1.f));
    }
}

Rect HudCover::Around(Vector2 pixel) const {
    constexpr float size = 40;
    const Vector2 middle = _interface.FromScreen(pixel).xy();
    return {middle.x - size / 2, middle.y - size / 2, size, size};
}
bool HudCover::Covers(Vector2 pixel) const { return Covers(Around(pixel), _parts); }
bool HudCover::Hides(Vector3 point, const engine::Camera& eyes) const {
    const Vector3 at = eyes.ToScreen(point);
    const Vector2 size = eyes.PictureSize();
    const Vector2 metres = at.xy() - Vector2{0, size.y / 16};  // they are written below the mark
    const float half = size.y / 14;                            // of their width
    return at.z < 0 || at.x < half || at.x > size.x - half || at.y < 0 || at.y > size.y ||
           Covers(Around(at.xy()), _firm) || Covers(Around(metres), _firm);
}
bool HudCover::Overwrites(Vector3 words) const {
    constexpr Vector2 size{60, 28};
    const engine::Camera* eyes = engine::Camera::Main(_world);
    if (!eyes) return false;
    const Vector2 middle = _interface.FromScreen(eyes->ToScreen(words).xy()).xy();
    return Covered({middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y}, _words) > 0;
}
bool HudCover::Covers(const Rect& sign, const std::vector<Rect>& by) {
    constexpr float aim = 150, much = 0.1f;
    return sign.Center().Length() >= aim &&  // else the player looks at it
           Covered(sign, by) > much * sign.width * sign.height;
}
float HudCover::Covered(const Rect& sign, const std::vector<Rect>& by) {
    float covered = 0;
    for (const Rect& part : by) {
        const float width = std::min(part.Max().x, sign.Max().x) - std::max(part.x, sign.x),
                    height = std::min(part.Max().y, sign.Max().y) - std::max(part.y, sign.y);
        if (width > 0 && height > 0) covered += width * height;
    }
    return covered;
}

// Where the sign is on the screen; nowhere, if it is behind him.
Rect HudCover::PlaceOf(Canvas& sign, const engine::Camera& eyes) const {
    Vector2 low{INFINITY, INFINITY}, high = -low;
    for (const engine::Drawn& part : _interface.DrawnOn(sign))
        for (const Vector2 corner : {part.On.Min(), part.On.Max()}) {
            const Vector3 pixel = eyes.ToScreen(sign.GetTransform().PointToWorld({corner.x, corner.y, 0}));
            if (pixel.z <= 0) return {};
            const Vector2 at = _interface.FromScreen(pixel.xy()).xy();
            low = {std::min(low.x, at.x), std::min(low.y, at.y)},
            high = {std::max(high.x, at.x), std::max(high.y, at.y)};
        }
    return low.x > high.x ? Rect() : Rect{low.x, low.y, high.x - low.x, high.y - low.y};
}

}  // namespace markers

SERVICE(markers::HudCover)
