#pragma once
#include "game/npc/dialogs/ModernDialogWindowValue.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Image;
class Speaker;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace npc {

class NpcSkeletonService;
class RunningTextView;

class ModernDialogWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _npcImage, _npcSkeleton, _nameText, _mainText, _nextButton, _closeButton,
                 _nextDisable)
    void Listen(engine::Callback<> onNext);
    void Unlisten() override;
    void Set(const std::string& name, const std::string& text, bool isLast);
    void SetImage(const std::string& sprite);
    void SetSkeleton(const std::string& speaker);  // one that speaks already goes on

private:
    engine::Ref<engine::Image> _npcImage;
    engine::Ref<engine::Speaker> _npcSkeleton;
    engine::Ref<engine::Text> _nameText;
    engine::Ref<RunningTextView> _mainText;
    engine::Ref<ui::UISimpleButton> _nextButton, _closeButton;
    engine::Ref<engine::SceneObject> _nextDisable;  // covers the buttons while the words are typed
};

struct ModernDialogWindowManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    app::StatisticsAdd& _statisticsAdd;
    ui::WindowsController& _windows;
    NpcSkeletonService& _skeletons;
};

// Shows one line of a dialog, with the face of who says it. However the last line closes, it tells that the dialog has
// ended.
class ModernDialogWindowManager final
    : public engine::Extends<ui::WindowManager<ModernDialogWindowView>, ui::IOpen<ModernDialogWindowValue>, ui::IPopUp>,
      ModernDialogWindowManagerNeeds {
public:
    ModernDialogWindowManager(ModernDialogWindowView* view, ModernDialogWindowManagerNeeds needs)
        : Extends(view), ModernDialogWindowManagerNeeds(needs) {}
    void Open(ModernDialogWindowValue line) override;
    void Listen() override;
    void Animate() override {}  // the next line stands where the last one stood
};

}  // namespace npc
