#include "game/worldmap/base/BaseBuildingsSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/worldmap/base/BaseBuildingsData.h"

namespace worldmap {

BaseBuildingsSaver::BaseBuildingsSaver(BaseBuildingsData& data, Records list) : _list(std::move(list)) {
    for (const BaseBuildingValue& row : data.GetAll())
        if (!Find(row.Uid)) _list->push_back({row.Uid, row.StartLevel, row.RemovedOnStart});
    _list.Save();
}

BaseBuildingSaveValue* BaseBuildingsSaver::Find(const std::string& uid) const {
    return engine::FindBy(*_list, &BaseBuildingSaveValue::Uid, uid);
}
BaseBuildingSaveValue* BaseBuildingsSaver::FindToChange(const std::string& uid, const char* undone) const {
    BaseBuildingSaveValue* found = Find(uid);
    if (!found) engine::LogError("Не найдена постройка базы " + uid + ". " + undone);
    return found;
}

int BaseBuildingsSaver::GetLevel(const std::string& uid) const {
    const BaseBuildingSaveValue* found = Find(uid);
    return found ? found->Level : -1;
}
int BaseBuildingsSaver::GetLook(const std::string& uid) const { return IsRemoved(uid) ? -1 : GetLevel(uid); }
bool BaseBuildingsSaver::IsRemoved(const std::string& uid) const {
    const BaseBuildingSaveValue* found = Find(uid);
    return !found || found->IsRemoved;
}
std::map<std::string, int> BaseBuildingsSaver::GetAllBuildingLevels() const {
    std::map<std::string, int> levels;
    for (const BaseBuildingSaveValue& each : *_list) levels[each.Uid] = each.Level;
    return levels;
}

int BaseBuildingsSaver::IncLevel(const std::string& uid) {
    BaseBuildingSaveValue* found = FindToChange(uid, "Ее уровень не повышен");
    if (!found) return -1;
    ++found->Level;
    _list.Save();
    return found->Level;
}
void BaseBuildingsSaver::Remove(const std::string& uid) {
    BaseBuildingSaveValue* found = FindToChange(uid, "Она не удалена");
    if (!found) return;
    found->Level = -1, found->IsRemoved = true;
    _list.Save();
}
void BaseBuildingsSaver::Restore(const std::string& uid) {
    BaseBuildingSaveValue* found = FindToChange(uid, "Она не восстановлена");
    if (!found || (!found->IsRemoved && found->Level >= 0)) return;
    found->Level = 0, found->IsRemoved = false;
    _list.Save();
}

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingsSaver)
