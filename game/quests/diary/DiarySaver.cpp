#include "game/quests/diary/DiarySaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/quests/diary/DiaryData.h"

#include <algorithm>

namespace quests {

DiarySaver::DiarySaver(DiarySaverNeeds needs) : DiarySaverNeeds(std::move(needs)) {
    for (const DiaryValue& each : _table.GetAll()) engine::FindOrAdd(*_list, &DiarySaveValue::Uid, each.Uid);
}
DiarySaveValue* DiarySaver::Find(const std::string& uid) const {
    return engine::FindBy(*_list, &DiarySaveValue::Uid, uid);
}

bool DiarySaver::Use(const std::string& uid) {
    DiarySaveValue* record = Find(uid);
    if (!record || record->State == DiaryValueState::Taken) return false;
    record->State = DiaryValueState::Taken;
    _list.Save();
    return true;
}
void DiarySaver::SetRead(const std::string& uid) {
    DiarySaveValue* record = Find(uid);
    if (!record || record->IsRead) return;
    record->IsRead = true;
    _list.Save();
}
bool DiarySaver::IsRecordTaken(const std::string& uid) const {
    const DiarySaveValue* record = Find(uid);
    return record && record->State == DiaryValueState::Taken;
}
bool DiarySaver::IsRecordNew(const std::string& uid) const { return IsRecordTaken(uid) && !Find(uid)->IsRead; }

bool DiarySaver::HasNewRecordInTheme(const std::string& theme) const {
    return std::ranges::any_of(_table.GetWithTheme(theme),
                               [this](const DiaryValue* each) { return IsRecordNew(each->Uid); });
}
bool DiarySaver::IsThemeFinished(const std::string& theme) const {
    return std::ranges::count(_finishedThemes->List, theme) > 0;
}
void DiarySaver::SetFinishedTheme(const std::string& theme) {
    if (IsThemeFinished(theme)) return;
    _finishedThemes->List.push_back(theme);
    _finishedThemes.Save();
}

}  // namespace quests

SERVICE(quests::DiarySaver)
