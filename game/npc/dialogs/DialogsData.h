#pragma once
// What people say, as it is written.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace npc {

ENUM(EOptionType, Phrase, OpenShop, Exit)  // leads on, to the trader's tab of its name, or away

struct DialogPhraseValue {
    struct Option {
        std::string _uid;            // a DialogOptionValue
        std::string _nextDialogUid;  // a phrase of the same person
        std::string _quest;          // that it accepts
        FIELDS(_uid, _nextDialogUid, _quest)
    };
    struct Requirement {
        std::vector<std::string> _items;  // one of each; what is told twice is needed once
        std::string _undone;              // a deed, by its key, that nobody has done yet
        std::string _fallbackDialogUid;   // said otherwise; without it nothing is demanded
        FIELDS(_items, _undone, _fallbackDialogUid)
    };
    std::string _uid;
    int _priority = 0;                                           // the lowest is said first
    std::string _icon;                                           // of the sign over his head
    std::vector<std::string> _getAccessKeys, _removeAccessKeys;  // what players do
    std::vector<std::string> _localizationKeys;                  // its lines
    std::vector<Option> _options;
    Requirement _requirement;
    FIELDS(_uid, _priority, _icon, _getAccessKeys, _removeAccessKeys, _localizationKeys, _options, _requirement)
};
struct DialogNpcPhrasesValue {
    std::string _npc;
    std::vector<DialogPhraseValue> _phrases;
    FIELDS(_npc, _phrases)
};
struct DialogOptionValue {
    std::string _uid;
    EOptionType _type = EOptionType::Phrase;
    std::string _localizationKey, _icon;
    FIELDS(_uid, _type, _localizationKey, _icon)
};

class DialogsData final : public framework::DownloadableScriptableObject {
public:
    // Of the sign over somebody who offers a quest, and once the player has heard of it.
    std::string ActiveQuestIcon = "UIicon_Quest", InActiveQuestIcon = "UIicon_Quest_2";
    FIELDS(ActiveQuestIcon, InActiveQuestIcon, _npcPhrasesValues, _optionValues)
    const std::vector<DialogNpcPhrasesValue>& NpcPhrasesValues() const { return _npcPhrasesValues; }
    const std::vector<DialogOptionValue>& OptionValues() const { return _optionValues; }
    void Clear() override { _npcPhrasesValues.clear(), _optionValues.clear(); }

private:
    std::vector<DialogNpcPhrasesValue> _npcPhrasesValues;
    std::vector<DialogOptionValue> _optionValues;
};

}  // namespace npc
