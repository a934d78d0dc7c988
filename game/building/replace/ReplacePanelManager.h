#pragma once
#include "engine/container/Container.h"
#include "game/building/replace/ReplacePanelView.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace actions {
class ArmsDrawer;
}
namespace app {
class ApplicationProxy;
struct CraftBuilding;
struct OpenWindow;
struct PressButton;
struct StatisticsAdd;
}  // namespace app
namespace items {
class Items;
}
namespace ui {
struct AlertsShow;
struct WindowOpened;
}  // namespace ui

namespace building {

class ChangeModeBuilder;
class LimitsManager;
class ReplaceSignals;
struct INewBuild;
struct INewBuildPreview;
namespace replace {
struct Choose;
struct Highlight;
struct Remove;
struct Replace;
struct Rotate;
struct RotateStep;
}  // namespace replace

class ReplacePanelManagerTransitions final : public engine::Implements<> {
public:
    explicit ReplacePanelManagerTransitions(ui::WindowsController& windows)
        : YesNoPopup(windows.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>()) {}
    ui::OpenSignal<ui::YesNoPopupManagerData> YesNoPopup;
};

struct ReplacePanelManagerNeeds {
    using FromContainer = void;
    ReplacePanelManagerTransitions& _transitions;
    ReplaceSignals& _replaceSignals;
    replace::Choose& _choose;
    replace::Replace& _replace;
    replace::Remove& _remove;
    replace::Rotate& _rotate;
    replace::RotateStep& _rotateStep;
    replace::Highlight& _highlight;
    INewBuild& _newBuild;
    INewBuildPreview& _buildPreview;
    LimitsManager& _limits;
    ChangeModeBuilder& _changeModeBuilder;
    items::Items& _items;
    app::CraftBuilding& _craftBuilding;
    app::PressButton& _pressButton;
    app::OpenWindow& _openWindow;
    app::StatisticsAdd& _statisticsAdd;
    app::ApplicationProxy& _application;
    ui::WindowOpened& _windowOpened;
    ui::AlertsShow& _alertsShow;
    actions::ArmsDrawer& _arms;
};

// The buttons while the player holds a piece, or looks for one to take.
class ReplacePanelManager final : public engine::Extends<ui::PanelManager<ReplacePanelView>, ui::IHud>,
                                  ReplacePanelManagerNeeds {
public:
    using Transitions = ReplacePanelManagerTransitions;

    ReplacePanelManager(ReplacePanelView* view, ReplacePanelManagerNeeds needs);
    std::string Uid() const override { return "Replace"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;

    void SetInteractable(const std::string& uid);  // by which the story points at the button that places

private:
    void OnInit();
    void OnCraft();
    void OnHighLight(bool isSelectable, engine::SceneObject* object);
    void OnChoose();
    void OnReset();

    void GetForReplace();
    bool IsIndestructible() const;
    void Replace();
    void Remove();
    void SwitchAutoFinder();
    void Open();
    void Cancel();
    void Close();
    void TellStory(bool isOpen);

    bool _isSelectObjectForReplace = false;  // he looks at a piece that he may take
    engine::Ref<engine::SceneObject> _lastSelectedObjectForReplace;
    bool _isCarried = false;   // he has taken it
    bool _isCraftNow = false;  // the piece is newly crafted
    bool _isLeaving = false;   // once the hammer has fallen
    bool _isOpenNow = false;   // what the story was last told
};

}  // namespace building
