#pragma once
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace quests {

class DiaryData;

ENUM(DiaryValueState, Awaiting, Active, Taken)

struct DiarySaveValue {
    std::string Uid;
    DiaryValueState State = DiaryValueState::Awaiting;
    bool IsRead = false;
    FIELDS(Uid, State, IsRead)
    bool operator==(const DiarySaveValue&) const = default;
};
struct SaveValueForFinished {
    std::vector<std::string> List;
    FIELDS(List)
    bool operator==(const SaveValueForFinished&) const = default;
};

struct DiarySaverNeeds {
    using FromContainer = void;
    app::SavedRecord<std::vector<DiarySaveValue>, "diary.records.state"> _list;
    app::SavedRecord<SaveValueForFinished, "diary.theme.state"> _finishedThemes;
    DiaryData& _table;
};

// Which records the player has, and which he has read. A theme is finished when he has read all of them.
class DiarySaver final : public engine::Implements<>, DiarySaverNeeds {
public:
    explicit DiarySaver(DiarySaverNeeds needs);
    const std::vector<DiarySaveValue>& List() const { return *_list; }
    bool Use(const std::string& uid);  // he gets it; false when he has it
    void SetRead(const std::string& uid);
    bool IsRecordTaken(const std::string& uid) const;
    bool IsRecordNew(const std::string& uid) const;  // he has it, unread
    bool HasNewRecordInTheme(const std::string& theme) const;
    bool IsThemeFinished(const std::string& theme) const;
    void SetFinishedTheme(const std::string& theme);

private:
    DiarySaveValue* Find(const std::string& uid) const;
};

}  // namespace quests
