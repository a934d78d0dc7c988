#pragma once
// Celebrates a new level of a skill, and offers the next one.

#include "engine/time/Value.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Animator;
class Later;
class SceneObject;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace money {
class DelayCounterButton;
}
namespace ui {
class UISimpleButton;
class UISwitchButton3;
class WindowsController;
struct OnBackWindow;
}  // namespace ui

namespace player {

class EffectInfoForSkillsView;
class ExperienceManager;
class SkillBuyWindowManager;
class SkillCell;
class SkillsUpSaver;
class SkillsValueManager;
struct SkillValue;
struct SkillView;

class SkillAnimationWindowView final : public ui::SlidingWindowPrefab {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButton, _buyButton, _buySoftButton, _videoButton, _watchVideoCountText,
                 _maxLevelButton, _skillCost, _skillCostSoft, _title, _skillNameTxt, _cell, _effects, _effectAnimators,
                 _bank)
    struct Ways {
        engine::Callback<> Buy, SoftBuy, Video, Close, Bank;
    };
    void Listen(const Ways& ways);
    void Unlisten() override;

    void SetSkill(const std::string& name, const std::string& icon);
    void SetLevel(int level, const std::vector<SkillView>& effects, bool isMax);
    void SetTitle(const std::string& id);
    void ShowEffects();  // they light up, one after the other

    struct Prices {
        int Cost = 0, CostSoft = 0, Videos = 0, Watched = 0;
        bool IsEnabled = false;  // the next level can be learned now
        bool IsMax = false;
    };
    void SetPrices(const Prices& prices);

private:
    engine::Ref<ui::UISimpleButton> _closeButton;
    engine::Ref<ui::UISwitchButton3> _buyButton;
    engine::Ref<ui::UISimpleButton> _buySoftButton, _videoButton;
    engine::Ref<engine::Text> _watchVideoCountText;
    engine::Ref<engine::SceneObject> _maxLevelButton;
    engine::Ref<engine::Text> _skillCost, _skillCostSoft, _title, _skillNameTxt;
    engine::Ref<SkillCell> _cell;
    std::vector<engine::Ref<EffectInfoForSkillsView>> _effects;
    std::vector<engine::Ref<engine::Animator>> _effectAnimators;
    engine::Ref<money::DelayCounterButton> _bank;  // what he has left
    framework::LocalizationManager* _localization = nullptr;
};

struct SkillAnimationWindowManagerNeeds {
    using FromContainer = void;
    SkillsUpSaver& _upSaver;
    SkillsValueManager& _skillsValueManager;
    SkillBuyWindowManager& _skillBuyWindowManager;
    ExperienceManager& _expManager;
    framework::LocalizationManager& _localization;
    ui::OnBackWindow& _onBack;
    ui::WindowsController& _windows;
    app::StatisticsAdd& _statisticsAdd;
    engine::Later& _later;
};

class SkillAnimationWindowManager final
    : public engine::Extends<ui::WindowManager<SkillAnimationWindowView>, ui::IPopUp, ui::IOpen<const SkillValue*>>,
      SkillAnimationWindowManagerNeeds {
public:
    SkillAnimationWindowManager(SkillAnimationWindowView* view, SkillAnimationWindowManagerNeeds needs)
        : Extends(view), SkillAnimationWindowManagerNeeds(needs) {}
    void Open(const SkillValue* skill) override;
    void Listen() override;
    void Unlisten() override;

private:
    void SetLevel(int level);  // learned
    void RefreshButtons(bool areAlive);
    void OnBuy(bool forSoft);
    void OnVideo();
    void OnClose();
    void Leave();
    const SkillValue* _value = nullptr;
    bool _areButtonsAlive = false;  // once the celebration is over
    engine::Bag _timeline;
};

}  // namespace player
