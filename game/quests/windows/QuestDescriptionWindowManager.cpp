#include "game/quests/windows/QuestDescriptionWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace quests {

// --- A button for a thing ---

void VideoButtonWithResource::Set(const items::ItemForAdd& item) {
    Object().SetActive(item.Quantity > 0);
    if (_end) return ShowEndBlock();
    ui::UISupport::SetSprite(_icon.Get(), item.Icon);
    _quantity->SetText("+" + engine::ToText(item.Quantity));
    _startBlock->SetActive(true);
    _endBlock->SetActive(false);
}
void VideoButtonWithResource::ShowEndBlock() {
    _end = true;
    _startBlock->SetActive(false);
    _endBlock->SetActive(true);
}
void VideoButtonWithResource::Listen(engine::Callback<VideoButtonValue> onClick, int index) {
    _onVideoButtonClick = std::move(onClick);
    _position = index;
}
void VideoButtonWithResource::Click() {
    UISimpleButton::Click();
    _onVideoButtonClick({_position, _end});
}

void ShowAddItem::Show(const items::ItemForAdd& item) {
    _name->SetText("+" + engine::ToText(item.Quantity) + " " + _localization->Get(item.Uid + ".Name"));
    ui::UISupport::SetSprite(_icon.Get(), item.Icon);
    auto& group = *Get<engine::Group>();
    group.SetAlpha(1);
    Object().SetActive(true);
    constexpr float seconds = 2.5f;
    GetWorld()
        .Get<engine::Tweens>()
        .Fade(group, 0, seconds)
        .SetEase(engine::Ease::Linear)
        .SetTiming(engine::Timing::Real)
        .OnEnd(this, [this] { Object().SetActive(false); });
}

// --- A page ---

void QuestDescriptionBlock::Listen(const engine::Callback<VideoButtonValue>& onClick) {
    for (int i = 0; i < std::ssize(_videoButtons); ++i) _videoButtons[i]->Listen(onClick, i);
}
void QuestDescriptionBlock::ShowPicture(const std::string& icon) { ui::UISupport::SetSprite(_picture.Get(), icon); }
void QuestDescriptionBlock::ShowButtons(const std::vector<items::ItemForAdd>& items) {
    for (std::size_t i = 0; i < _videoButtons.size(); ++i)
        _videoButtons[i]->Set(i < items.size() ? items[i] : items::ItemForAdd());
}
void QuestDescriptionBlock::ShowAddItem(const items::ItemForAdd& item, int index) {
    if (index < std::ssize(_showAddItems)) _showAddItems[index]->Show(item);
}

// --- The window ---

void QuestDescriptionWindowView::Listen(const engine::Callback<>& onClose) {
    _okButton->Listen(onClose);
    _closeButton->Listen(onClose);
    ListenClose(onClose);
}
void QuestDescriptionWindowView::Unlisten() {
    _okButton->Unlisten();
    _closeButton->Unlisten();
}
void QuestDescriptionWindowView::ShowBlock(QuestDescriptionType type) {
    for (const QuestDescriptionWindowBlock& each : _blocks) {
        each.Block->Object().SetActive(each.Type == type);
        if (each.Type == type) _currentBlock = each.Block;
    }
}

void QuestDescriptionWindowManager::Open(QuestDescriptionValue value) {
    _items = std::move(value.Items);
    _view->ShowBlock(value.Type);
    if (!value.Icon.empty()) _view->Block().ShowPicture(value.Icon);
    _view->Block().ShowButtons(_items);
    _view->Block().Listen({this, &QuestDescriptionWindowManager::OnVideoButtonClick});
}
void QuestDescriptionWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

void QuestDescriptionWindowManager::OnVideoButtonClick(VideoButtonValue button) {
    if (button.Index >= std::ssize(_items)) return;
    const std::string uid = _items[button.Index].Uid;
    _advertise.ShowVideo("tutorial_quest",
                         {this,
                          [this, uid] {
                              const auto item = std::ranges::find(_items, uid, &items::ItemForAdd::Uid);
                              if (item != _items.end()) OnTake(static_cast<int>(item - _items.begin()));
                          }},
                         uid);
}
void QuestDescriptionWindowManager::OnTake(int index) {
    items::ItemForAdd& item = _items[index];
    if (item.Quantity < 1) return;
    items::AddItemData data{
        .Items = {item.Uid, item.Quantity}, .Placement = "tutorial_quest", .IfNotEnoughPlaceThenSendToMail = true};
    _addItemGroup.Fire(data);
    _view->Block().ShowAddItem(item, index);
    item.Quantity = 0;
    _view->Block().ShowButtons(_items);
    if (std::ranges::all_of(_items, [](const auto& each) { return each.Quantity < 1; })) CloseSelf();
}

}  // namespace quests

COMPONENT(quests::VideoButtonWithResource)
COMPONENT(quests::ShowAddItem)
COMPONENT(quests::QuestDescriptionBlock)
COMPONENT(quests::QuestDescriptionWindowView)
SERVICE(quests::QuestDescriptionWindowManager)
TRAIT(quests::QuestDescriptionWindowManager, ui::RequiredPauseSettings())
