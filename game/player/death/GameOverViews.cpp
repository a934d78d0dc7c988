#include "game/player/death/GameOverViews.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Text.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/chains/guides/GameOverInteractableGroup.h"
#include "game/items/table/Items.h"
#include "game/shop/cells/UISpecificCell.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/world/music/MusicPlayer.h"

namespace player {

void SliderAndTextView::Set(float current, float max) {
    _text->SetText(engine::ToText(engine::RoundToInt(current)));
    _slider->SetValue(max > 0 ? current / max : 0);
}

void InventoryOnStatistic::Show(const std::vector<items::CellData>& cells, float durability) {
    for (const auto& item : _items)
        if (item) item->Object().Destroy();
    _items.clear();
    for (const items::CellData& cell : cells) {
        const items::Item* item = _itemsDb ? _itemsDb->Get(cell.U) : nullptr;
        if (!item) continue;
        shop::UISpecificCell& shown = engine::Instantiate(*_itemCellPrefab, &_container->Object());
        _items.push_back(&shown);
        shown.Set(*item, cell.Q, cell.R);
        const int worn = cell.D > 0 ? engine::RoundToInt(static_cast<float>(cell.D) * durability) : cell.D;
        shown.SetDurability(worn, item->Durability, cell.D);
    }
}

// A dead player hears no music of the place, but this window's own.
void GameOverView::OnEnable() {
    HushScene(true);
    if (_audio) _audio->Play();
}
void GameOverView::HushScene(bool hushed) {
    if (auto* music = GetWorld().Find<world::MusicPlayer>()) music->SetHushed(hushed);
}

void GameOverView::Unlisten() { _freeButton->Unlisten(); }
void GameOverView::ShowButton(const engine::Ref<ui::UISimpleButton>& button, bool shown) {
    button->Object().SetActive(shown);
}

void GameOverView::ShowOffer(const GameOverOffer& offer) {
    SetButtons(false);
    _heading->SetText(engine::Upper(offer.Reason));
    _inventoryPaid->Show(offer.Things, 1);
    _inventoryFree->Show(offer.Things, offer.FreeDurability);
    _healthPaid->Set(offer.MaxHealth, offer.MaxHealth);
    _healthFree->Set(offer.FreeHealth, offer.MaxHealth);
    _hungerFree->Set(offer.FreeHunger, 100);
    _thirstFree->Set(offer.FreeThirst, 100);
    std::vector<chains::GameOverInteractableGroup::Data> steps;
    if (!offer.Tutorial.empty()) steps.push_back({offer.Tutorial});
    _interactable->Show(steps);
}

void GameOverView::HideWindow(engine::Callback<> onHide) {
    _animator->Set("Hide", true);
    GetWorld().Get<engine::Later>().In(
        this, 0.5, [onHide = std::move(onHide)] { onHide(); }, engine::Timing::Real);
}

void StatisticsWindowView::Listen(engine::Callback<> free, engine::Callback<> paid) {
    _freeButton->Listen(std::move(free)), _paidButton->Listen(std::move(paid));
}
void StatisticsWindowView::Unlisten() { GameOverView::Unlisten(), _paidButton->Unlisten(); }
void StatisticsWindowView::SetButtons(bool shown) { GameOverView::SetButtons(shown), ShowButton(_paidButton, shown); }
void StatisticsWindowView::SetTime(const std::string& label, const std::string& time) {
    _gameTimeLocalization->SetText(label), _gameTime->SetText(time);
}
void StatisticsWindowView::SetWatch(int count) { _watchRemainingText->SetText(engine::ToText(count)); }

void StatisticsWindowView2::Listen(engine::Callback<> free, const engine::Callback<>& paid) {
    _freeButton->Listen(std::move(free));
    for (auto* button : {&_paidButtonFree, &_paidButtonWatch, &_paidButtonVideo, &_paidButtonHard})
        (*button)->Listen(paid);
}
void StatisticsWindowView2::Unlisten() {
    GameOverView::Unlisten();
    for (auto* button : {&_paidButtonFree, &_paidButtonWatch, &_paidButtonVideo, &_paidButtonHard})
        (*button)->Unlisten();
}
void StatisticsWindowView2::SetButtons(bool shown) {
    GameOverView::SetButtons(shown);
    ShowButton(_paidButtonFree, shown && _paidButtonType == RespawnButtonType::Free);
    ShowButton(_paidButtonWatch, shown && _paidButtonType == RespawnButtonType::Watch);
    ShowButton(_paidButtonVideo, shown && _paidButtonType == RespawnButtonType::Video);
    ShowButton(_paidButtonHard, shown && _paidButtonType == RespawnButtonType::Hard);
}

}  // namespace player

COMPONENT(player::SliderAndTextView)
COMPONENT(player::InventoryOnStatistic)
COMPONENT(player::StatisticsWindowView)
COMPONENT(player::StatisticsWindowView2)
