#pragma once
#include "game/ui/windows/Hud.h"

#include <vector>

namespace framework {
class BaseTimeProvider;
}
namespace player {
class UiPointer;
}
namespace ui {
struct Pause;
struct SharkAttacked;
}  // namespace ui

namespace markers {

class Marker;
class UIMarkerPanel;
struct ListenMarker;
struct UnlistenMarker;

class UIHudMarkerView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _marker)
    UIMarkerPanel& Make();

private:
    engine::Ref<UIMarkerPanel> _marker;  // copied for each marker
};

struct HudMarkerManagerNeeds {
    using FromContainer = void;
    ListenMarker& _listenMarker;
    UnlistenMarker& _unlistenMarker;
    ui::Pause& _pause;
    ui::SharkAttacked& _sharkAttacked;
    player::UiPointer& _pointer;
    framework::BaseTimeProvider& _time;
};

// Icons that stand over points of the world, or at the screen's edge for what lies behind the player.
class HudMarkerManager final
    : public engine::Extends<ui::PanelManager<UIHudMarkerView>, ui::IHud, engine::ILateTickable>,
      HudMarkerManagerNeeds {
public:
    HudMarkerManager(UIHudMarkerView* view, HudMarkerManagerNeeds needs);
    std::string Uid() const override { return "Markers"; }
    void Listen() override {}
    void LateTick() override;

private:
    struct Entry {
        engine::Ref<Marker> Marked;
        engine::Ref<UIMarkerPanel> Panel;
    };
    void Create(Marker& marker);
    void Remove(const Marker* marker);  // and those whose markers are gone
    static bool IsSeenFrom(const Marker& marker, float distance, bool isAtWork);
    void Draw(const Marker& marker, UIMarkerPanel& panel) const;
    bool ShowTimer(const Marker& marker, UIMarkerPanel& panel) const;  // false: nothing is made there

    std::vector<Entry> _markers;
    bool _isPause = false, _isAttack = false;
};

}  // namespace markers
