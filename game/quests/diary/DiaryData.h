#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace quests {

// A short text about the world, which comes with something that happens.
struct DiaryValue {
    std::string Uid;
    std::string StartKey;  // what happens
    std::string LocalizationName, LocalizationDescr;
    std::string Theme;          // under which it stands
    bool IsOpenOnTake = false;  // the journal opens with it
    FIELDS(Uid, StartKey, LocalizationName, LocalizationDescr, Theme, IsOpenOnTake)
};

class DiaryData final : public framework::DownloadableScriptableObject {
public:
    const std::vector<DiaryValue>& GetAll() const { return _res; }
    const DiaryValue* Get(const std::string& uid) const;
    std::vector<const DiaryValue*> GetWithStartKey(const std::string& key) const;
    std::vector<const DiaryValue*> GetWithTheme(const std::string& theme) const;
    FIELDS(_res)

private:
    std::vector<DiaryValue> _res;
};

}  // namespace quests
