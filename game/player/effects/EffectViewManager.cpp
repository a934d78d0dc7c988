/*
 * Decides which effects have an icon, makes the deadly ones flash, and offers help when an icon is
 * tapped. OnHintClick remembers the scale and whether the help is owned or offered by video;
 * OnOkClick acts on that memory, so it must come after a hint click. _effects holds at most one
 * uid for each head, because a scale shows one icon at a time.
 */
#include "game/player/effects/EffectViewManager.h"

#include "engine/core/Find.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/Consumator.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/Cell.h"
#include "game/player/effects/EffectPanelManager.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/effects/ItemsForConsume.h"
#include "game/player/effects/UiEffectPanel.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/ui/hints/HintStatusData.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace player {

void EffectViewManager::Create(const EffectData& effect) {
    const std::string head = EffectsData::GetHead(effect.Uid);
    // The new band replaces the old one: "Hunger.starvation" pushes out "Hunger.norm".
    std::erase_if(_effects, [&](const std::string& uid) { return EffectsData::GetHead(uid) == head; });
    _effects.push_back(effect.Uid);
    if (UiEffect* icon = _effectPanelManager.Show(effect))
        icon->Listen({this, &EffectViewManager::OnHintClick}, {this, &EffectViewManager::OnOkClick});
}

void EffectViewManager::Remove(const std::string& uid) {
    // If another band has replaced this uid, it is no longer listed, and the icon, which now shows
    // the new band, stays.
    if (std::erase(_effects, uid)) _effectPanelManager.RemoveEffect(uid);
}
void EffectViewManager::SetRemainingTime(const EffectData& effect, int seconds) {
    if (UiEffect* icon = _effectPanelManager.Find(effect.Uid)) icon->SetRemainingTime(seconds);
}
void EffectViewManager::Action(const EffectData& effect) {
    if (UiEffect* icon = _effectPanelManager.Find(effect.Uid)) icon->Action();
}

// Icons of deadly effects beat three times, half a second apart, and then rest for ten seconds.
void EffectViewManager::Tick() {
    if (_clock.Game() < _delayTime || _effects.empty()) return;
    _delayTime = _clock.Game() + 0.5;
    // The third beat resets the count and sets the long rest, but still flashes below.
    if (++_countFlash > 2) {
        _countFlash = 0;
        _delayTime = _clock.Game() + 10;
    }
    Flash();
}

void EffectViewManager::Flash() {
    double delay = 0;
    for (const std::string& uid : _effects) {
        if (uid != "Hunger.starvation" && uid != "Thirst.dehydration") continue;
        // With both effects present the first icon beats at once and the second two seconds later.
        // The uid is copied and the icon looked up when the timer fires, as either may have gone
        // by then.
        _later.In(
            this, delay,
            [this, uid] {
                if (UiEffect* icon = _effectPanelManager.Find(uid)) icon->Action();
            },
            engine::Timing::Real);
        delay += 2;
    }
}

void EffectViewManager::OnHintClick(ui::HintStatusData& data) {
    _currentCharacteristic = EffectsData::GetHead(data.Uid);
    // Given at most once by this object, and only while the quest runs and nothing the player
    // carries helps.
    if (!FindHelp(_currentCharacteristic) && !_isFoodGiven && quests::QuestsChecker::IsQuestRun("UseEatButton"))
        GiveFreeFood(_currentCharacteristic);

    // Searched again, because the free food may have arrived just now.
    const items::Cell* own = FindHelp(_currentCharacteristic);
    const items::Item* help = own ? own->Thing : nullptr;
    // A video is offered only if someone listens for it, and never for temperature. OnOkClick
    // relies on this check when it fires _foodOfferNeed.
    if (!own && _currentCharacteristic != "Temperature" && _foodOfferNeed && _foodOfferNeed->HasListeners())
        help = _itemsForConsume.GetSuitableItemForBuyers(_currentCharacteristic);
    _isVideo = help && !own;
    data.IsVideoButton = _isVideo;
    data.ButtonIcon =
        help ? ui::UISupport::GetSprite(_effectPanelManager.Find(data.Uid)->GetWorld(), help->Icon) : nullptr;
}

// Finds something to eat, or else what this wound asks for.
items::Cell* EffectViewManager::FindHelp(const std::string& characteristic) const {
    if (items::Cell* food = _itemsForConsume.NeedForRefill(characteristic)) return food;
    // Wounds are kept under the scale's name with ".enemy" added; a scale with no such entry has
    // no further help.
    const EffectData* wound = _effectsData.GetData(characteristic + ".enemy");
    if (!wound) return nullptr;
    for (const std::string& item : wound->ItemsToRemove)
        for (const items::StackContainer* each :
             {&_playerBackpacksManager.GetInventoryWithBags(), &_playerBackpacksManager.GetBelt()})
            if (items::Cell* cell = each->GetFirstCellWithItem(item)) return cell;
    return nullptr;
}

void EffectViewManager::GiveFreeFood(const std::string& characteristic) {
    const items::Item* food = _itemsForConsume.GetSuitableItem(characteristic);
    // With a full inventory nothing is given and the flag stays unset, so a later tap can try
    // again.
    if (!food || _playerBackpacksManager.GetInventoryWithBags().Full()) return;
    _isFoodGiven = true;
    items::AddItemData data{.Items = {food->Uid.Uid, 1}, .Placement = "eat_button", .NoMessageOnScreen = true};
    _addItem.Fire(data);
}

void EffectViewManager::OnOkClick() {
    if (_isVideo) return _foodOfferNeed->Fire(_currentCharacteristic);
    items::Cell* help = FindHelp(_currentCharacteristic);  // it may be gone since the tap
    if (!help || !_consumator.Consume(*help)) return;
    // The cell may have come from the bags or from the belt, so both storages are signalled.
    _playerBackpacksManager.GetInventoryWithBags().Storage().Fire();
    _playerBackpacksManager.GetBeltStorage().Fire();
}

}  // namespace player

SERVICE(player::EffectViewManager)
