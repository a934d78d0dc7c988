#pragma once
#include "game/app/save/SavedRecord.h"

#include <vector>

namespace npc {

class DialogsData;
struct DialogPhraseModel;

// Which talks lead to a quest, and which of them the player has had.
class NpcMarkerQuestHelper final : public engine::Implements<> {
public:
    struct Value {
        std::string Npc, Uid;
        FIELDS(Npc, Uid)
        bool operator==(const Value&) const = default;
    };
    using Record = app::SavedRecord<std::vector<Value>, "already.opened.dialogs.with.quest">;

    NpcMarkerQuestHelper(DialogsData& data, Record opened) : _data(data), _opened(std::move(opened)) {}
    const std::string& GetIcon(const DialogPhraseModel& dialog) const;
    bool NpcWithQuest(const DialogPhraseModel& dialog) const;  // one that he hasn't heard of
    void EndDialog(const DialogPhraseModel& dialog);           // he has had it
    const engine::Signal<>& OnEndDialog() const { return _onEndDialog; }

private:
    DialogsData& _data;
    const Record _opened;
    engine::Signal<> _onEndDialog;
};

}  // namespace npc
