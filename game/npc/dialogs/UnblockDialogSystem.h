#pragma once
#include "engine/container/Container.h"

#include <string>
#include <unordered_map>
#include <vector>

namespace app {
struct StatisticsHappened;
}

namespace npc {

class DialogsPool;
class DialogsStates;
struct DialogPhraseModel;

// Opens and closes phrases by what players do. A key that does both closes.
class UnblockDialogSystem final : public engine::Implements<> {
public:
    UnblockDialogSystem(app::StatisticsHappened& statisticsHappened, DialogsPool& pool, DialogsStates& states);

private:
    using Phrases = std::vector<DialogPhraseModel*>;
    using KeyToDialogs = std::unordered_map<std::string, std::vector<std::pair<std::string /*person*/, Phrases>>>;
    KeyToDialogs _unblockEventToDialogs, _blockEventToDialogs;
};

}  // namespace npc
