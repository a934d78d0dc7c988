#pragma once
#include "game/chains/tutorials/FpsTutorials.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class GameSettings;
}
namespace engine {
class Group;
}
namespace menus {
struct SettingsSaved;
}
namespace ui {
struct OnBack;
}

namespace chains {

class FpsTutorWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _tutorials, _fpsPickAttackModeTutorial, _cg)
    void SetTutorial(EFpsTutorialType type);
    void Show(engine::Callback<> listen) override;
    void Hide(engine::Callback<> onComplete) override;
    void Unlisten() override;
    void Play(engine::Callback<> onClose);
    FpsPickAttackModeTutorial& Choice() const { return *_fpsPickAttackModeTutorial; }

private:
    void EndHide();
    std::vector<engine::Ref<AbstractFpsTutorial>> _tutorials;
    engine::Ref<FpsPickAttackModeTutorial> _fpsPickAttackModeTutorial;
    engine::Ref<engine::Group> _cg;
    engine::Ref<AbstractFpsTutorial> _currentTutorial;
    engine::Tween _fade;
    engine::Callback<> _onHidden;
    bool _isHiding = false;
};

struct FpsTutorialManagerNeeds {
    using FromContainer = void;
    ads::AnalyticsRaft& _analyticsRaft;
    app::GameSettings& _gameSettings;
    menus::SettingsSaved& _settingsSaved;
    ui::OnBack& _onBack;
};

// Teaches one way to move, look or fight over a dimmed world. Its step ends as the back signal closes it.
class FpsTutorialManager final
    : public engine::Extends<ui::WindowManager<FpsTutorWindow>, ui::IPopUp, ui::IOpen<EFpsTutorialType>>,
      FpsTutorialManagerNeeds {
public:
    FpsTutorialManager(FpsTutorWindow* view, FpsTutorialManagerNeeds needs)
        : Extends(view), FpsTutorialManagerNeeds(needs) {}
    void Open(EFpsTutorialType type) override;
    void Listen() override;

private:
    void OnModeChosen(int mode);
    EFpsTutorialType _type{};
};

}  // namespace chains
