#pragma once
#include "game/ui/windows/Hud.h"

namespace app {
struct OnInterfaceInitialized;
}
namespace player {

class HudPanelView final : public ui::AbstractPanelWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractPanelWindowPrefab)
    void Attach(ui::IPanel& panel) override { panel.Attach(GetTransform()); }
    void Detach(ui::IPanel& panel) override { panel.Detach(); }
    void Unlisten() override {}
    void OnInitialized(engine::Callback<> call) { _onInitialized = std::move(call); }  // once, after its first frame

private:
    void LateUpdate() override;
    engine::Callback<> _onInitialized;
};

// The bottom window of play. It shows every panel that is bound as IHud, and over them those that come and go.
class HudPanelManager final : public engine::Extends<ui::PanelWindowManager<ui::IHud>, ui::IWantSmoothDisappear> {
public:
    HudPanelManager(HudPanelView* view, app::OnInterfaceInitialized& onInterfaceInitialized,
                    engine::All<ui::IHud> panels, engine::All<ui::IPanel> allPanels);
    void Listen() override;
    void Unlisten() override;
    void Show() override;
    engine::Component* GetView() override { return _view.Get(); }

private:
    engine::Ref<HudPanelView> _view;
    app::OnInterfaceInitialized& _onInterfaceInitialized;
    std::vector<ui::IPanel*> _guests;  // in the order in which they lie
};

}  // namespace player
