#include "game/quests/diary/DiaryData.h"

#include "engine/core/Find.h"

namespace quests {
namespace {

std::vector<const DiaryValue*> With(const std::vector<DiaryValue>& all, std::string DiaryValue::*field,
                                    const std::string& value) {
    std::vector<const DiaryValue*> found;
    for (const DiaryValue& each : all)
        if (each.*field == value) found.push_back(&each);
    return found;
}

}  // namespace

const DiaryValue* DiaryData::Get(const std::string& uid) const { return engine::FindBy(_res, &DiaryValue::Uid, uid); }
std::vector<const DiaryValue*> DiaryData::GetWithStartKey(const std::string& key) const {
    return With(_res, &DiaryValue::StartKey, key);
}
std::vector<const DiaryValue*> DiaryData::GetWithTheme(const std::string& theme) const {
    return With(_res, &DiaryValue::Theme, theme);
}

}  // namespace quests

TABLE(quests::DiaryData, "DiaryData")
