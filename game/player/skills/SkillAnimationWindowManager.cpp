#include "game/player/skills/SkillAnimationWindowManager.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/money/coins/DelayCounterView.h"
#include "game/player/effects/WindowView.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/skills/SkillBuyWindowManager.h"
#include "game/player/skills/SkillCell.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/player/skills/SkillsValueManager.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

void SkillAnimationWindowView::Listen(const Ways& ways) {
    _buyButton->Listen(ways.Buy), _buySoftButton->Listen(ways.SoftBuy), _videoButton->Listen(ways.Video);
    _closeButton->Listen(ways.Close);
    _bank->ListenAfterClickAction(ways.Bank);
    ListenClose(ways.Close);
}
void SkillAnimationWindowView::Unlisten() {
    _buyButton->Unlisten(), _buySoftButton->Unlisten(), _videoButton->Unlisten(), _closeButton->Unlisten();
}

void SkillAnimationWindowView::SetSkill(const std::string& name, const std::string& icon) {
    _skillNameTxt->SetText(engine::Upper(name));
    _cell->SetIcon(icon);
}
void SkillAnimationWindowView::SetLevel(int level, const std::vector<SkillView>& effects, bool isMax) {
    _cell->SetLevel(level);
    for (std::size_t i = 0; i < _effects.size(); ++i) {
        _effects[i]->Object().SetActive(i < effects.size());
        if (i < effects.size())
            _effects[i]->Set(_localization->Get(effects[i].Localization), effects[i]), _effects[i]->SetMaxLevel(isMax);
    }
}
void SkillAnimationWindowView::SetTitle(const std::string& id) { _title->SetText(_localization->Get(id)); }
void SkillAnimationWindowView::ShowEffects() {
    for (const auto& animator : _effectAnimators) animator->Fire("Show");
}

void SkillAnimationWindowView::SetPrices(const Prices& prices) {
    _maxLevelButton->SetActive(prices.IsMax);
    _buyButton->Object().SetActive(!prices.IsMax && prices.Cost > 0);
    _buyButton->Set(prices.IsEnabled);
    _buySoftButton->Object().SetActive(!prices.IsMax && prices.IsEnabled && prices.CostSoft > 0);
    _videoButton->Object().SetActive(!prices.IsMax && prices.IsEnabled && prices.Videos > 0);
    _skillCost->SetText(engine::ToText(prices.Cost));
    _skillCostSoft->SetText(engine::ToText(prices.CostSoft));
    _watchVideoCountText->SetText(_localization->GetText("WatchVideo.Count", prices.Watched, prices.Videos));
}

void SkillAnimationWindowManager::Open(const SkillValue* skill) {
    _value = skill;
    if (!_view) return;
    _view->SetSkill(_localization.Get(skill->Uid, "SkillName"), skill->Icon);
    SetLevel(_upSaver.GetLevelUp(skill->Uid) - 1);
    RefreshButtons(false);
}

// First what the new level brings; then what the next one would, and its price.
void SkillAnimationWindowManager::Listen() {
    _view->Listen({.Buy = {this, [this] { OnBuy(false); }},
                   .SoftBuy = {this, [this] { OnBuy(true); }},
                   .Video = {this, &SkillAnimationWindowManager::OnVideo},
                   .Close = {this, &SkillAnimationWindowManager::OnClose},
                   .Bank = {this, &SkillAnimationWindowManager::Leave}});  // which opens then
    _view->ShowEffects();
    _timeline.Clear();
    _timeline += _later.In(
        this, 2.1, [this] { SetLevel(_upSaver.GetLevelUp(_value->Uid)); }, engine::Timing::Real);
    _timeline += _later.In(
        this, 2.13,
        [this] {
            RefreshButtons(true);
            _statisticsAdd.Fire("skill.animation.show.normalButton", 1);
        },
        engine::Timing::Real);
}
void SkillAnimationWindowManager::Unlisten() {
    _timeline.Clear();
    Extends::Unlisten();
}

void SkillAnimationWindowManager::SetLevel(int level) {
    const bool isMax = level >= static_cast<int>(_value->Levels.size());
    std::vector<SkillView> effects = _skillsValueManager.GetSkillView(_value->Uid, level);
    for (SkillView& effect : effects) {
        effect.Value = engine::Replace(effect.Value, "+", "");
        effect.NextValue = engine::Replace(effect.NextValue, "+", "");
    }
    _view->SetLevel(isMax ? level : level + 1, effects, isMax);
    _view->SetTitle(isMax || level < _upSaver.GetLevelUp(_value->Uid) ? "Skills.Learned" : "Skills.Next");
}

void SkillAnimationWindowManager::RefreshButtons(bool areAlive) {
    _areButtonsAlive = areAlive;
    _view->SetPrices({.Cost = areAlive ? _upSaver.GetCostCurrentLevel(*_value) : 0,  // not below what he has learned
                      .CostSoft = _upSaver.GetCostSoftCurrentLevel(*_value),
                      .Videos = _upSaver.GetCostVideoLevel(*_value),
                      .Watched = _skillBuyWindowManager.WatchedVideos(),
                      .IsEnabled = areAlive && _upSaver.IsSkillActive(*_value, _expManager.PlayerLevel()),
                      .IsMax = _upSaver.IsSkillLevelMax(*_value)});
}

void SkillAnimationWindowManager::OnBuy(bool forSoft) {
    if (!_areButtonsAlive || _upSaver.IsSkillLevelMax(*_value)) return;
    const engine::Callback<> buy(this, [this, forSoft] {
        Leave();
        _skillBuyWindowManager.Buy(forSoft);
    });
    // The price stands where other windows have the button that closes them.
    if (forSoft || !_upSaver.IsSkillActive(*_value, _expManager.PlayerLevel())) return buy();
    _windows.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>().Fire({.Uid = "NextSkillLevel", .OnYes = buy});
}
void SkillAnimationWindowManager::OnVideo() {
    if (!_areButtonsAlive) return;
    if (_skillBuyWindowManager.WatchedVideos() + 1 >= _upSaver.GetCostVideoLevel(*_value)) {
        Leave();  // this one completes the price: the popup comes anew
        return _skillBuyWindowManager.BuyForVideo();
    }
    _skillBuyWindowManager.BuyForVideo({this, [this] { RefreshButtons(true); }});
}

void SkillAnimationWindowManager::Leave() { _onBack.Fire("SkillAnimation"); }
void SkillAnimationWindowManager::OnClose() {
    Leave();
    if (!_skillBuyWindowManager.EndLesson()) return;
    _statisticsAdd.Fire("skill.animation.close", 1);
    for (int i = 0; i < 2; ++i) Leave();  // back into the game
}

}  // namespace player

TRAIT(player::SkillAnimationWindowManager, ui::RequiredPauseSettings())
COMPONENT(player::SkillAnimationWindowView)
SERVICE(player::SkillAnimationWindowManager)
