#include "game/quests/sequences/ZarrowPrizeSequenceManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/quests/sequences/ISequenceToPrize.h"
#include "game/quests/sequences/ZarrowPrizeSequenceView.h"

namespace quests {

const SequenceSaveValue* ZarrowPrizeSequenceManager::Value() const { return _sequenceToPrizeManager.Get(_view->Uid); }

void ZarrowPrizeSequenceManager::Init(ZarrowPrizeSequenceView& view, int toCome) {
    _view = &view;
    _sequenceToPrizeManager.CheckEndWaitTime(view.Uid);
    view.Listen({this, &ZarrowPrizeSequenceManager::OnTakePrize});
    SetView();
    const SequenceSaveValue* value = Value();
    if (value && !value->IsPrizeNow() && toCome < value->Data.Length - (value->IsWaitTime ? 0 : value->Count))
        view.Object().SetActive(false);
}

void ZarrowPrizeSequenceManager::SetView() {
    const SequenceSaveValue* value = Value();
    _view->Object().SetActive(value);
    if (!value) return;
    const bool isPrize = value->IsPrizeNow(), isDays = !isPrize && !value->IsWaitTime;
    _view->SetState(isDays, isPrize, value->IsWaitTime);
    if (const items::Item* prize = _items.Get(value->Data.Prize)) _view->SetPrizeIcon(prize->Icon);
    if (isDays) _view->SetDays(value->Count, value->Data.Length);
}

void ZarrowPrizeSequenceManager::OnTakePrize() {
    const std::string prize = _sequenceToPrizeManager.TakePrize(_view->Uid);
    SetView();
    if (prize.empty()) return;
    items::AddItemData data{
        .Items = {prize, 1}, .Placement = "Sequence_quests_prize", .IfNotEnoughPlaceThenSendToMail = true};
    _addItemGroup.Fire(data);
}

void ZarrowPrizeSequenceManager::Tick() {
    const SequenceSaveValue* value = _view && _view->Running() ? Value() : nullptr;
    if (!value || !value->IsWaitTime) return;
    const std::int64_t left = value->EndWaitTime - _time.GetTicks();
    if (left > 0) return _view->SetTimer(left);
    _sequenceToPrizeManager.CheckEndWaitTime(_view->Uid);
    SetView();
}

}  // namespace quests

SERVICE(quests::ZarrowPrizeSequenceManager)
