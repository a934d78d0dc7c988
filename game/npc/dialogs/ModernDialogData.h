#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace npc {

struct ModernDialogCharacter {
    std::string Uid;
    std::string Asset;  // a sprite, or who speaks, alive: content/templates/Speakers
    std::string Name;
    bool IsAnimated = false;
    FIELDS(Uid, Asset, Name, IsAnimated)
};
struct ModernDialogPhrase {
    std::string Character;
    std::string Text;  // of the character "Map" it is a place
    FIELDS(Character, Text)
};
struct ModernDialogValue {
    std::string Uid;
    std::string StartKey, StartKeyShort;  // what players do, or what chains ask for
    std::vector<ModernDialogPhrase> Phrases;
    bool IsRequest = false;  // in windows it is left out once the quest of its uid is over
    FIELDS(Uid, StartKey, StartKeyShort, Phrases, IsRequest)
};

// Words without answers. They are asked for, and tell of their end, by keys of the statistics.
struct ModernDialogData final : framework::DownloadableScriptableObject {
    static std::string GetStartEvent(const std::string& uid) { return "start.simpleDialog." + uid; }
    static std::string GetShowEndEvent(const std::string& uid) { return "dialog.close." + uid; }

    const ModernDialogValue* Get(const std::string& key) const;
    const ModernDialogCharacter* GetCharacter(const std::string& uid) const;
    const std::vector<ModernDialogValue>& GetAll() const { return _data; }
    void Clear() override { _data.clear(); }
    FIELDS(_data, _chars)

private:
    std::vector<ModernDialogValue> _data;
    std::vector<ModernDialogCharacter> _chars;
};

}  // namespace npc
