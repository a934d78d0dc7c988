#include "game/npc/dialogs/UnblockDialogSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/npc/dialogs/DialogsPool.h"
#include "game/npc/dialogs/DialogsStates.h"

namespace npc {

UnblockDialogSystem::UnblockDialogSystem(app::StatisticsHappened& statisticsHappened, DialogsPool& pool,
                                         DialogsStates& states) {
    for (const auto& phrase : pool.GetAll())
        for (auto [keys, toDialogs] : {std::pair(&phrase->GetAccessKeys, &_unblockEventToDialogs),
                                       std::pair(&phrase->RemoveAccessKeys, &_blockEventToDialogs)})
            for (const std::string& key : *keys) {
                auto& people = (*toDialogs)[key];
                engine::FindOrAdd(people, &KeyToDialogs::mapped_type::value_type::first, phrase->Npc)
                    .second.push_back(phrase.get());
            }
    statisticsHappened.Listen(this, [this, &states](const std::string& key, int) {
        if (const auto found = _unblockEventToDialogs.find(key); found != _unblockEventToDialogs.end())
            for (const auto& [npc, phrases] : found->second) states.AddAvailable(npc, phrases);
        if (const auto found = _blockEventToDialogs.find(key); found != _blockEventToDialogs.end())
            for (const auto& [npc, phrases] : found->second) states.RemoveAvailable(npc, phrases);
    });
}

}  // namespace npc

SERVICE(npc::UnblockDialogSystem)
