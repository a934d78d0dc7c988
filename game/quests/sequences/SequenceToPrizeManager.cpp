#include "game/quests/sequences/SequenceToPrizeManager.h"

#include "engine/core/Find.h"
#include "game/framework/time/TimeProviders.h"
#include "game/quests/sequences/IIncrementerSequenceToPrize.h"
#include "game/quests/sequences/ISequenceToPrizeLinkData.h"

#include <algorithm>

namespace quests {

void SequenceToPrizeSaver::Init(const std::vector<SequenceToPrizeLinkValue>& definitions) {
    for (const SequenceToPrizeLinkValue& each : definitions)
        if (!Get(each.Uid)) _list->push_back({.Uid = each.Uid, .Data = each});
    Save();
}
SequenceSaveValue* SequenceToPrizeSaver::Get(const std::string& uid) const {
    return engine::FindBy(*_list, &SequenceSaveValue::Uid, uid);
}
SequenceSaveValue* SequenceToPrizeSaver::Get(ModernQuestKind kind) const {
    for (SequenceSaveValue& each : *_list)
        if (std::ranges::count(each.Data.Kinds, kind)) return &each;
    return nullptr;
}

namespace {

std::int64_t FullWait(const SequenceSaveValue& value) {
    return framework::BaseTimeProvider::GetTicks(std::int64_t{value.Data.ReNewHours} * 3600);
}

}  // namespace

SequenceToPrizeManager::SequenceToPrizeManager(SequenceToPrizeSaver& saver,
                                               engine::All<ISequenceToPrizeLinkData> sources,
                                               engine::All<IIncrementerSequenceToPrize> incrementers,
                                               framework::DateTimeProvider& time)
    : _saver(saver), _time(time) {
    for (const ISequenceToPrizeLinkData* source : sources) _saver.Init(source->Get());
    for (IIncrementerSequenceToPrize* each : incrementers) each->ListenOnInc({this, &SequenceToPrizeManager::OnInc});
}

void SequenceToPrizeManager::OnInc(const std::string& type, int quantity) {
    const auto kind = engine::FromName<ModernQuestKind>(type);
    SequenceSaveValue* value = kind ? _saver.Get(*kind) : _saver.Get(type);
    if (!value) return;
    CheckEndWaitTime(value->Uid);  // it may be over since he last looked
    value->Count += quantity;
    _saver.Save();
}

std::string SequenceToPrizeManager::TakePrize(const std::string& uid) {
    SequenceSaveValue* value = _saver.Get(uid);
    if (!value || !value->IsPrizeNow()) return "";
    value->IsWaitTime = true;
    value->EndWaitTime = _time.GetTicks() + FullWait(*value);
    _saver.Save();
    return value->Data.Prize;
}

void SequenceToPrizeManager::CheckEndWaitTime(const std::string& uid) {
    SequenceSaveValue* value = _saver.Get(uid);
    if (!value || !value->IsWaitTime) return;
    const std::int64_t now = _time.GetTicks();
    value->EndWaitTime = std::min(value->EndWaitTime, now + FullWait(*value));  // the clock may have been set back
    if (now < value->EndWaitTime) return;
    value->IsWaitTime = false;
    value->Count = 0;
}

}  // namespace quests

SERVICE(quests::SequenceToPrizeSaver)
SERVICE(quests::SequenceToPrizeManager)
