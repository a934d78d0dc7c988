#include "game/npc/dialogs/DialogValidationService.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/npc/dialogs/DialogsPool.h"
#include "game/shop/mail/MailManager.h"

#include <algorithm>

namespace npc {

const DialogPhraseModel& DialogValidationService::GetValid(const DialogPhraseModel& phrase) const {
    const DialogRequirementModel* demand = _pool.GetRequirement(phrase.Uid);
    if (!demand) return phrase;
    const bool hasAll = std::ranges::all_of(demand->Items, [&](const std::string& item) {
        return _backpacks.GetInventoryWithChests().Contains(item) || _mail.Count(item) > 0;
    });
    const bool isDone = _statistics.GetEntry(demand->Undone).Total > 0;
    return hasAll && !isDone ? phrase : *demand->FallBackDialog;
}

void DialogValidationService::RemoveItems(const DialogPhraseModel& phrase) {
    const DialogRequirementModel* demand = _pool.GetRequirement(phrase.Uid);
    if (!demand) return;
    for (const std::string& item : demand->Items)
        if (!_backpacks.GetInventoryWithChests().Remove(item)) _mail.Take(item, 1);
}

}  // namespace npc

SERVICE(npc::DialogValidationService)
