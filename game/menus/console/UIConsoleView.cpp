#include "game/menus/console/UIConsoleView.h"

#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/menus/console/UIConsoleElementComponent.h"

#include <algorithm>

namespace menus {
namespace {

constexpr float Pause = 0.2f;  // seconds before each line
constexpr const char *Red = "#FB607F", *White = "white";

}  // namespace

void UIConsoleView::Awake() {
    for (const auto& place : _points) _column.push_back({place, {}});
}

void UIConsoleView::Show(const std::string& icon, const std::string& message, int count,
                         const std::string& background) {
    const auto same = std::find_if(_pending.begin(), _pending.end(),
                                   [&](const Line& line) { return line.Message == message && line.Icon == icon; });
    if (same != _pending.end())
        same->Count += count;
    else
        _pending.push_back({icon, background, message, count});
    _wait = Pause;
}

// It isn't called while a window covers the HUD: the lines wait then.
void UIConsoleView::Update() {
    if (_pending.empty()) return;
    _wait -= GetWorld().GetClock().Delta();
    if (_wait > 0) return;
    const auto point = std::find_if(_column.begin(), _column.end(), [](const Point& each) { return !each.Element; });
    const auto element = std::find_if(_elements.begin(), _elements.end(), [](auto& each) { return each->IsFree(); });
    if (point == _column.end() || element == _elements.end()) return;
    _wait = Pause;
    Put(*point, **element, _pending.front());
    _pending.pop_front();
}

void UIConsoleView::Put(Point& point, UIConsoleElementComponent& element, const Line& line) {
    element.Show(
        _startPoint->Position(), line.Icon, line.Background,
        engine::Format(" <color={2}>{0} × {1}</color>", line.Count, line.Message, line.Count < 0 ? Red : White),
        {this, &UIConsoleView::CloseRanks});
    element.Move(point.Place->Position());
    point.Element = &element;
}

// The lines below one that is gone move up.
void UIConsoleView::CloseRanks() {
    std::size_t next = 0;
    for (Point& point : _column) {
        const auto element = std::exchange(point.Element, {});
        if (!element || element->IsFree()) continue;
        Point& above = _column[next++];
        above.Element = element;
        if (&above != &point) element->Move(above.Place->Position());
    }
}

}  // namespace menus

COMPONENT(menus::UIConsoleView)
