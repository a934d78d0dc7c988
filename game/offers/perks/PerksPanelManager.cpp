/*
 * Fills the tab with one cell for each perk of the table and carries a tap through to a paid
 * level. OnUpgrade lets the saver take the cards, has the factor renewed and redraws the other
 * cells while the raised one plays its animation. SetCells then runs again after the celebration,
 * which gives the raised cell its new numbers and its tap back. Cells match the table by index
 * while they are set, and by Uid after that.
 */
#include "game/offers/perks/PerksPanelManager.h"

#include "engine/animation/Animator.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/offers/perks/PerksData.h"
#include "game/offers/perks/PerksManager.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/quests/sequences/ZarrowPrizeSequenceManager.h"
#include "game/quests/sequences/ZarrowPrizeSequenceView.h"
#include "game/shop/bank/BankDoor.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/Copies.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace offers {

// --- A perk ---

void PerkCell::Set(const PerkDataValue& perk, int level, int cards) {
    Uid = perk.Uid;
    _name->SetText(_localization->Get(perk.LocalizationName));
    _description->SetText(_localization->Get(perk.LocalizationDescr));
    ui::UISupport::SetSprite(_icon.Get(), perk.Icon);
    _border->SetColor(GetColor(level));

    const int most = static_cast<int>(perk.Levels.size());
    const auto percentAt = [&](int at) { return engine::Format("{0}%", at > 0 ? perk.Levels[at - 1].AddPercent : 0); };
    const bool canRise = level < most;
    // With 3 levels, level 2 takes its cost from Levels[2]. At level 3 there is no next row: the
    // cost is 0, and the next percent stays at that of level 3.
    const int cost = canRise ? perk.Levels[level].QuantityCards : 0;
    const bool isShort = cards < cost, hasShop = !app::BlockMechanicsService::IsBlocked(app::EMechanic::Shop);
    _upgradeButton->Object().SetActive(canRise);
    // Both covers need a shortage, and the shop's state decides between them, so they never show
    // together.
    _fakeUpgrade->SetActive(isShort && hasShop);
    _fakeUpgradeWithoutShop->SetActive(isShort && !hasShop);
    _currentPercent->Object().SetActive(canRise);
    _currentPercent->SetText(percentAt(level));
    _nextPercent->SetText(percentAt(std::min(level + 1, most)));
    _quantity->SetText(engine::Format(isShort ? "<color=#f20000>{0}</color>/{1}" : "{0}/{1}", cards, cost));
    _level->Object().SetActive(level > 0);
    _level->SetText(canRise ? engine::Format("{0}: {1}", _localization->Get("Level.Name"), level)
                            : _localization->Get("Station.MaxLevel"));
}
engine::Color PerkCell::GetColor(int level) const {
    // With 4 colours, level 2 takes index 2 and level 6 takes index 3. The list needs at least one
    // colour, since at() throws on an empty one.
    return _borderColors.at(std::min<std::size_t>(level, _borderColors.size() - 1));
}

void PerkCell::Listen(engine::Callback<PerkNames> onUpgrade, engine::Callback<> onShop) {
    // Uid is read at the tap and not captured, so the cell reports the perk that Set gave it last.
    _upgradeButton->Listen({this, [this, onUpgrade = std::move(onUpgrade)] { onUpgrade(Uid); }});
    _hint->SetHintWithButton("NotEnoughPerk", "NotEnoughPerk", std::move(onShop), {}, true);
    _hint->Data.IsVideoButton = true;  // with words of its own
}
void PerkCell::ShowLevelUp() {
    // Otherwise a second tap during the animation could buy one more level.
    _upgradeButton->Unlisten();
    _levelUp->Fire("Show");
}
void PerkCell::PointAt(bool isFree) {
    // SetCells comes here again after each upgrade. A finger that already has its id is left
    // alone.
    if (!isFree || !_finger->ComponentUid().empty()) return;
    _finger->SetComponentUid("Perk_" + engine::ToText(Uid));
    _finger->SetEnabled(true);
}
void PerkCell::Block(bool isBlocked) {
    if (isBlocked != _upgradeButton->IsBlocked()) _upgradeButton->SetBlocked(isBlocked);
}

// --- All of them ---

void PerksPanelView::SetCards(int cards) { _cards->SetText(engine::ToText(cards)); }
std::vector<engine::Ref<PerkCell>>& PerksPanelView::Cells(std::size_t count) {
    ui::ShowCopies(_cells, count, *_prefab, *_parent, *_di);
    return _cells;
}

void PerksPanelManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    SetCells();
    _sequences.Init(*_view->SequencePrize);
}

void PerksPanelManager::SetCells() {
    // Comes before the counts are drawn, so that they include the cards added for the story's
    // perk.
    _saver.AddCardsForFreePerk();
    _view->SetCards(_saver.GetCards());
    const std::vector<PerkDataValue>& perks = _data.GetAll();
    const auto& cells = _view->Cells(perks.size());
    const PerkNames free = _saver.GetFreePerk();
    for (std::size_t i = 0; i < perks.size(); ++i) {
        SetCell(*cells[i], perks[i]);
        cells[i]->Listen({this, &PerksPanelManager::OnUpgrade}, {this, [this] { _bank.Open("Experience"); }});
        cells[i]->PointAt(perks[i].Uid == free);
        // While the story's level is still to be taken, the other cells are blocked. NotDefined
        // blocks none.
        cells[i]->Block(free != PerkNames::NotDefined && free != perks[i].Uid);
    }
    _statisticsAdd.Fire("create.perks.cells", 1);
}

void PerksPanelManager::SetCell(PerkCell& cell, const PerkDataValue& perk) {
    // A perk without a saved row is shown at level 0.
    const auto* saved = engine::FindBy(_saver.GetPerkLevels(), &PerkLevelSaveValue::Uid, perk.Uid);
    cell.Set(perk, saved ? saved->Level : 0, _saver.GetCards());
}

// While the story gives a level of one, it is about that one.
void PerksPanelManager::OnUpgrade(PerkNames perk) {
    constexpr double celebration = 2;
    const PerkNames free = _saver.GetFreePerk();
    // The story's perk is checked first, because NextLevel takes the cards as soon as it succeeds.
    if ((free != PerkNames::NotDefined && free != perk) || !_saver.NextLevel(perk)) return;
    // Has to follow NextLevel, since the factor is worked out from the saved level.
    _perks.PerkChange(perk);
    const std::string name = engine::ToText(perk);
    _statisticsAdd.Fire("perk.up." + name, 1);
    _view->SetCards(_saver.GetCards());
    // The others are redrawn because the cards just spent may leave them short.
    for (const auto& cell : _view->Cells(_data.GetAll().size()))
        cell->Uid == perk ? cell->ShowLevelUp() : SetCell(*cell, *_data.Get(cell->Uid));
    // NextLevel has succeeded, so the row exists and already holds the new level.
    _analytics.SendUpgradePerk(perk, engine::FindBy(_saver.GetPerkLevels(), &PerkLevelSaveValue::Uid, perk)->Level);
    _later.In(this, celebration, &PerksPanelManager::SetCells, engine::Timing::Real);
}

}  // namespace offers

COMPONENT(offers::PerkCell)
COMPONENT(offers::PerksPanelView)
SERVICE(offers::PerksPanelManager)
