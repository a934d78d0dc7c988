#include "game/player/skills/SkillBuyWindowManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/adverts/IVideoWatchSaver.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/player/effects/WindowView.h"
#include "game/player/levels/ExpBuyOpenData.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/skills/SkillCell.h"
#include "game/player/skills/SkillSignals.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/player/skills/SkillsValueManager.h"
#include "game/player/skills/SkillsWindowManager.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

class ExpBuyWindowManager;
class SkillAnimationWindowManager;

void SkillBuyWindowView::Listen(const Ways& ways) {
    _buyButton->Listen(ways.Buy), _free->Listen(ways.Buy);
    _goButton->Listen(ways.Go);
    _videoButton->Listen(ways.Video);
    _buySoftButton->Listen(ways.SoftBuy);
}
void SkillBuyWindowView::Unlisten() {
    for (auto* button : {&_buyButton, &_free, &_goButton, &_videoButton, &_buySoftButton}) (*button)->Unlisten();
}

void SkillBuyWindowView::Show(const Offer& offer) {
    _header->SetText(engine::Upper(offer.Name));
    _descr->SetText(offer.Description);
    _cell->SetLevel(offer.Level);
    _cell->SetIcon(offer.Icon);
    for (std::size_t i = 0; i < _effects.size(); ++i) {
        _effects[i]->Object().SetActive(i < offer.Effects.size());
        if (i >= offer.Effects.size()) continue;
        _effects[i]->Set(_localization->Get(offer.Effects[i].Localization), offer.Effects[i]);
        _effects[i]->SetMaxLevel(offer.IsMax);
    }

    // What is missing, and the one way that leads there.
    const bool needsSkill = !offer.NeedSkills.empty(), needsLevel = !needsSkill && offer.NeedLevel && !offer.IsFree;
    _maxLevelPanel->SetActive(offer.IsMax);
    _needSkill->SetActive(needsSkill);
    _needLevel->SetActive(needsLevel);
    if (needsLevel) _needLevelTxt->SetText(_localization->GetText("NeedLevel.ForSkill", offer.NeedLevel));
    for (std::size_t i = 0; i < _needSkillTxt.size(); ++i) {
        _needSkillTxt[i]->Object().SetActive(i < offer.NeedSkills.size());
        if (i < offer.NeedSkills.size())
            _needSkillTxt[i]->SetText(
                _localization->GetText("Skill.Required", _localization->Get(offer.NeedSkills[i]->Skill, "SkillName"),
                                       offer.NeedSkills[i]->Level));
    }

    const bool isOpen = !needsSkill && !offer.IsMax && !offer.IsFree;
    const bool hasVideo = offer.Videos > 0;
    _free->Object().SetActive(offer.IsFree);
    _goButton->Object().SetActive(needsSkill && !offer.IsMax);
    _buyButton->Object().SetActive(isOpen && offer.Cost > 0 && (needsLevel || !hasVideo));
    _buySoftButton->Object().SetActive(isOpen && !needsLevel && offer.CostSoft > 0);
    _videoButton->Object().SetActive(isOpen && !needsLevel && hasVideo);
    _cost->SetText(engine::ToText(offer.Cost));
    _costSoft->SetText(engine::ToText(offer.CostSoft));
    _videoWatchCountText->SetText(_localization->GetText("WatchVideo.Count", offer.Watched, offer.Videos));
}

SkillBuyWindowManager::SkillBuyWindowManager(SkillBuyWindowView* view, SkillBuyWindowManagerNeeds needs)
    : PanelManager(view), SkillBuyWindowManagerNeeds(needs) {
    _skillCellSelected.Listen(this, &SkillBuyWindowManager::Open);
    // The celebration of a new level has closed.
    _onBackWindow.Listen(this, [this](const std::string& window) {
        if (window == "SkillAnimation") InitView(), _tree.Draw();
    });
}

void SkillBuyWindowManager::Attach(engine::Transform& parent) {
    PanelManager::Attach(parent);
    Listen();
    if (_view) _view->Object().SetActive(_value);
    InitView();
}
void SkillBuyWindowManager::Detach() {
    PanelManager::Detach();
    Unlisten();
    _statisticsHappened.Fire("skill.buy.close", 1);
}
void SkillBuyWindowManager::Listen() {
    if (_view)
        _view->Listen({.Buy = {this, [this] { Buy(false); }},
                       .Go = {this, &SkillBuyWindowManager::OnGoSkill},
                       .Video = {this, [this] { BuyForVideo(); }},
                       .SoftBuy = {this, [this] { Buy(true); }}});
}

void SkillBuyWindowManager::Open(const SkillValue& skill) {
    _value = &skill;
    if (_view) _view->Object().SetActive(true);
    InitView();
}

void SkillBuyWindowManager::InitView() {
    if (!_value || !_view) return;
    const SkillValue& skill = *_value;
    const int level = _upSaver.GetLevelUp(skill.Uid);
    const bool isMax = _upSaver.IsSkillLevelMax(skill);
    _view->Show({.Name = _localization.Get(skill.Uid, "SkillName"),
                 .Description = _localization.Get(skill.Uid, "SkillDescr"),
                 .Icon = skill.Icon,
                 .Level = isMax ? level : level + 1,
                 .Cost = _upSaver.GetCostCurrentLevel(skill),
                 .CostSoft = _upSaver.GetCostSoftCurrentLevel(skill),
                 .Videos = _videoWatchSaver ? _upSaver.GetCostVideoLevel(skill) : 0,
                 .Watched = WatchedVideos(),
                 .IsFree = IsBuyFree(),
                 .IsMax = isMax,
                 .NeedLevel = GetNeedPlayerLevel(),
                 .NeedSkills = _upSaver.GetPreviousSkills(skill),
                 .Effects = _skillsValueManager.GetSkillView(skill.Uid, level)});
    if (IsBuyFree()) _statisticsHappened.Fire(std::string("skill.select.") + TUTORIAL_SKILL, 1);
}

bool SkillBuyWindowManager::IsBuyFree() const {
    return _value && _value->Uid == TUTORIAL_SKILL && _upSaver.GetLevelUp(_value->Uid) == 0 &&
           quests::ModernQuestBlockService::IsFreeSkill();
}
int SkillBuyWindowManager::GetNeedPlayerLevel() const {
    if (_upSaver.IsSkillLevelMax(*_value) || _upSaver.IsPlayerLevelForSkill(*_value, _expManager.PlayerLevel()))
        return 0;
    return _value->Levels[static_cast<std::size_t>(_upSaver.GetLevelUp(_value->Uid))].PlayerLevel;
}

// A payment that is answered late still counts for the skill for which it was asked.
void SkillBuyWindowManager::Buy(bool forSoft) {
    if (!_value || _upSaver.IsSkillLevelMax(*_value) || !_upSaver.IsPreviousSkillsDone(*_value)) return;
    const SkillValue& skill = *_value;
    if (IsBuyFree()) return OnSuccessfulBuy(skill, true);
    if (GetNeedPlayerLevel()) return OpenExpBuy();
    const engine::Callback<> paid{this, [this, &skill] { OnSuccessfulBuy(skill); }};
    const std::string placement = "skill_buy." + skill.Uid + "." + engine::ToText(_upSaver.GetLevelUp(skill.Uid));
    if (forSoft)
        _coinsSub.Fire({.Type = money::CoinsType::Soft,
                        .Quantity = _upSaver.GetCostSoftCurrentLevel(skill),
                        .Placement = placement,
                        .OnSuccessful = paid});
    else
        _dublonSignals.DublonSubtract.Fire(_upSaver.GetCostCurrentLevel(skill), paid, {}, placement);
}

void SkillBuyWindowManager::OpenExpBuy() {
    _windows.Window<ExpBuyWindowManager, ExpBuyOpenData>().Fire(
        {.NeedLevel = GetNeedPlayerLevel(), .OnSuccesfulBuy = {this, &SkillBuyWindowManager::InitView}});
}

std::string SkillBuyWindowManager::GetKey(const SkillValue& skill) const {
    return "Skill." + skill.Uid + "." + engine::ToText(_upSaver.GetLevelUp(skill.Uid));
}
int SkillBuyWindowManager::WatchedVideos() const {
    return _value && _videoWatchSaver ? _videoWatchSaver->GetWatchCount(GetKey(*_value)) : 0;
}
void SkillBuyWindowManager::BuyForVideo(engine::Callback<> onSuccessful) {
    if (!_value || !_videoWatchSaver) return;
    const SkillValue& skill = *_value;
    const auto watched = [this, &skill, onSuccessful = std::move(onSuccessful)] {
        if (_upSaver.IsSkillLevelMax(skill)) return;
        const std::string key = GetKey(skill);
        _videoWatchSaver->AddWatch(key);
        if (_videoWatchSaver->GetWatchCount(key) >= _upSaver.GetCostVideoLevel(skill)) return OnSuccessfulBuy(skill);
        InitView();
        onSuccessful();
    };
    _advertiseShow.ShowVideo("skill_buy", {this, watched},
                             skill.Uid + "." + engine::ToText(_upSaver.GetLevelUp(skill.Uid)));
}

void SkillBuyWindowManager::OnSuccessfulBuy(const SkillValue& skill, bool isLesson) {
    _isLesson = isLesson;
    _statisticsAdd.Fire("skill.buy." + skill.Uid, 1);
    _upSaver.AddLevel(skill.Uid);
    for (const SkillEffectType effect : skill.Effects) _skillEffectChange.Fire(effect);
    _windows.Window<SkillAnimationWindowManager, const SkillValue*>().Fire(&skill);
}

void SkillBuyWindowManager::OnGoSkill() {
    if (const auto missing = _upSaver.GetPreviousSkills(*_value); !missing.empty())
        _skillCellClick.Fire(missing.front()->Skill);
}

}  // namespace player

COMPONENT(player::SkillBuyWindowView)
SERVICE(player::SkillBuyWindowManager)
