#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/Panels.h"

namespace app {
struct PlayerOutRaft;
}
namespace ui {
class UISimpleButton;
}
namespace worldmap {
struct NeedRefreshEnterPlace;
}

namespace world {

// A button of its own for the map of the places. Nobody shows it.
class MapLocationButtonView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _button)
    void Listen(engine::Callback<> click);
    void Unlisten() override;
    void ShowButton(bool shown) const;

private:
    engine::Ref<ui::UISimpleButton> _button;
};

// The button is shown once the story has opened the map. That is told anew when the player leaves the raft or comes
// back, and when the watchtower has changed.
class MapLocationButtonConditionVisible final : public engine::Implements<> {
public:
    MapLocationButtonConditionVisible(app::PlayerOutRaft& outRaft, worldmap::NeedRefreshEnterPlace& refresh);
    void Listen(engine::Callback<bool> changeVisible) { _changeVisible = std::move(changeVisible); }
    static bool IsVisible();

private:
    engine::Callback<bool> _changeVisible;
};

}  // namespace world
