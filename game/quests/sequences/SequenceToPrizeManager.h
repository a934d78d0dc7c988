#pragma once
#include "engine/container/Service.h"
#include "game/app/save/SavedRecord.h"
#include "game/quests/sequences/ISequenceToPrize.h"

namespace framework {
class DateTimeProvider;
}

namespace quests {

struct IIncrementerSequenceToPrize;
struct ISequenceToPrizeLinkData;

// How far the player is with each sequence. A definition that changes doesn't reach one that has begun.
class SequenceToPrizeSaver final : public engine::Implements<> {
public:
    explicit SequenceToPrizeSaver(app::SavedRecord<std::vector<SequenceSaveValue>, "modern.quests.sequence"> list)
        : _list(std::move(list)) {}
    void Init(const std::vector<SequenceToPrizeLinkValue>& definitions);  // begins those that are new
    void Save() const { _list.Save(); }
    SequenceSaveValue* Get(const std::string& uid) const;
    SequenceSaveValue* Get(ModernQuestKind kind) const;  // the first for which it counts

private:
    const app::SavedRecord<std::vector<SequenceSaveValue>, "modern.quests.sequence"> _list;
};

// Counts towards prizes. A prize is taken once; then the sequence waits, and begins anew.
class SequenceToPrizeManager final : public engine::Implements<ISequenceToPrize> {
public:
    SequenceToPrizeManager(SequenceToPrizeSaver& saver, engine::All<ISequenceToPrizeLinkData> sources,
                           engine::All<IIncrementerSequenceToPrize> incrementers, framework::DateTimeProvider& time);
    const SequenceSaveValue* Get(const std::string& uid) const override { return _saver.Get(uid); }
    void CheckEndWaitTime(const std::string& uid) override;
    std::string TakePrize(const std::string& uid) override;

private:
    void OnInc(const std::string& type, int quantity);
    SequenceToPrizeSaver& _saver;
    framework::DateTimeProvider& _time;
};

}  // namespace quests
