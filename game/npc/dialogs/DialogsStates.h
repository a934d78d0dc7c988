#pragma once
#include "engine/time/Value.h"
#include "game/app/save/SavedRecord.h"
#include "game/npc/dialogs/DialogPhraseModel.h"

#include <map>

namespace engine {
class Clock;
}

namespace npc {

class DialogsPool;

struct PhraseSaveValue {
    std::string _uid;
    std::int64_t _accessTick = 0;  // when it first became available
    bool _isAvailable = false;
    FIELDS(_uid, _accessTick, _isAvailable)
    bool operator==(const PhraseSaveValue&) const = default;
};
struct NpcPhrasesSaveValue {
    std::string _eNpc;
    std::vector<PhraseSaveValue> _phrases;
    FIELDS(_eNpc, _phrases)
    bool operator==(const NpcPhrasesSaveValue&) const = default;
};
struct DialogsSaveValue {
    std::vector<NpcPhrasesSaveValue> _values;
    FIELDS(_values)
    bool operator==(const DialogsSaveValue&) const = default;
};

// What each person can say now: the first is what a talk with him begins with.
class DialogsStates final : public engine::Implements<> {
public:
    using Phrases = std::vector<DialogPhraseModel*>;
    using Record = app::SavedRecord<DialogsSaveValue, "availableDialogs">;

    DialogsStates(DialogsPool& pool, Record saved, engine::Clock& clock);
    const Phrases& GetAvailableDialogs(const std::string& npc) const;
    void AddAvailable(const std::string& npc, const Phrases& phrases);
    void RemoveAvailable(const std::string& npc, const Phrases& phrases);
    const engine::Stream<std::string>& OnAvailableDialogsChanged() const { return _availableDialogsChanged; }

private:
    void Put(DialogPhraseModel& phrase);
    const Record _saved;
    engine::Clock& _clock;
    std::map<std::string, Phrases> _availableDialogs;
    engine::Stream<std::string> _availableDialogsChanged;
};

}  // namespace npc
