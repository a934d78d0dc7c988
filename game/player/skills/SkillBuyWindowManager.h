#pragma once
// The selected skill: what it gives, what it needs, and the ways to learn its next level.

#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/Panels.h"

namespace ads {
class AdvertiseShow;
struct IVideoWatchSaver;
}  // namespace ads
namespace app {
struct StatisticsAdd;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class SceneObject;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace money {
struct CoinsSub;
}
namespace ui {
class UISimpleButton;
class WindowsController;
struct OnBackWindow;
}  // namespace ui

namespace player {

class EffectInfoForSkillsView;
class ExperienceManager;
class SkillCell;
class SkillsUpSaver;
class SkillsValueManager;
class SkillsWindowManager;
struct PreviousSkill;
struct SkillCellClick;
struct SkillCellSelected;
struct SkillEffectChange;
struct SkillValue;
struct SkillView;

class SkillBuyWindowView : public ui::AbstractPanel {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::AbstractPanel, _buyButton, _videoButton, _buySoftButton, _free, _goButton, _header, _descr, _cost,
                 _costSoft, _cell, _effects, _maxLevelPanel, _needLevel, _needLevelTxt, _needSkill, _needSkillTxt,
                 _videoWatchCountText)
    struct Ways {
        engine::Callback<> Buy, Go, Video, SoftBuy;
    };
    void Listen(const Ways& ways);
    void Unlisten() override;

    struct Offer {
        std::string Name, Description, Icon;
        int Level = 1;                // that would be learned
        int Cost = 0, CostSoft = 0;   // 0: not for this currency
        int Videos = 0, Watched = 0;  // 0 videos: not for them
        bool IsFree = false, IsMax = false;
        int NeedLevel = 0;  // of the player
        std::vector<const PreviousSkill*> NeedSkills;
        std::vector<SkillView> Effects;
    };
    void Show(const Offer& offer);

protected:
    engine::Ref<ui::UISimpleButton> _buyButton, _videoButton, _buySoftButton, _free, _goButton;
    engine::Ref<engine::Text> _header, _descr, _cost, _costSoft;
    engine::Ref<SkillCell> _cell;
    std::vector<engine::Ref<EffectInfoForSkillsView>> _effects;
    engine::Ref<engine::SceneObject> _maxLevelPanel, _needLevel;
    engine::Ref<engine::Text> _needLevelTxt;
    engine::Ref<engine::SceneObject> _needSkill;
    std::vector<engine::Ref<engine::Text>> _needSkillTxt;
    engine::Ref<engine::Text> _videoWatchCountText;
    framework::LocalizationManager* _localization = nullptr;
};

struct SkillBuyWindowManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    SkillsUpSaver& _upSaver;
    SkillsValueManager& _skillsValueManager;
    SkillsWindowManager& _tree;
    ExperienceManager& _expManager;
    money::DublonSignals _dublonSignals;
    money::CoinsSub& _coinsSub;
    ads::AdvertiseShow& _advertiseShow;
    ads::IVideoWatchSaver* _videoWatchSaver;
    ui::WindowsController& _windows;
    ui::OnBackWindow& _onBackWindow;
    SkillCellClick& _skillCellClick;
    SkillCellSelected& _skillCellSelected;
    SkillEffectChange& _skillEffectChange;
    app::StatisticsHappened& _statisticsHappened;
    app::StatisticsAdd& _statisticsAdd;
};

class SkillBuyWindowManager final : public ui::PanelManager<SkillBuyWindowView>, SkillBuyWindowManagerNeeds {
public:
    static constexpr const char* TUTORIAL_SKILL = "IronStomach";
    SkillBuyWindowManager(SkillBuyWindowView* view, SkillBuyWindowManagerNeeds needs);
    std::string Uid() const override { return "SkillBuy"; }
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override;

    void Buy(bool forSoft);
    void BuyForVideo(engine::Callback<> onSuccessful = {});  // learns the level when it was the last one
    int WatchedVideos() const;
    bool EndLesson() { return std::exchange(_isLesson, false); }  // whether the free skill was learned just now

private:
    void Open(const SkillValue& skill);
    void InitView();
    bool IsBuyFree() const;
    int GetNeedPlayerLevel() const;
    std::string GetKey(const SkillValue& skill) const;  // of its next level's videos
    void OpenExpBuy();
    void OnSuccessfulBuy(const SkillValue& skill, bool isLesson = false);
    void OnGoSkill();
    const SkillValue* _value = nullptr;  // shown
    bool _isLesson = false;
};

}  // namespace player
