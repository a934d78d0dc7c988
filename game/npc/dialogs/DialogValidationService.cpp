#include "game/npc/dialogs/DialogValidationService.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/npc/dialogs/DialogsPool.h"
#include "game/shop/mail/MailManager.h"

#include <algorithm>

namespace npc {
namespace {

int FindInMail(shop::MailManager& mail, const std::string& item) {  // -1: there is none
    const auto& messages = mail.GetMessages();
    const auto found =
        std::ranges::find_if(messages, [&](auto& each) { return each.Item == item && each.Quantity > 0; });
    return found == messages.end() ? -1 : static_cast<int>(found - messages.begin());
}

}  // namespace

const DialogPhraseModel& DialogValidationService::GetValid(const DialogPhraseModel& phrase) const {
    const DialogRequirementModel* demand = _pool.GetRequirement(phrase.Uid);
    if (!demand) return phrase;
    const bool hasAll = std::ranges::all_of(demand->Items, [&](const std::string& item) {
        return _backpacks.GetLargeBackpackWithChests().Contains(item) || FindInMail(_mail, item) >= 0;
    });
    const bool isDone = _statistics.GetEntry(demand->Undone).Total > 0;
    return hasAll && !isDone ? phrase : *demand->FallBackDialog;
}

void DialogValidationService::RemoveItems(const DialogPhraseModel& phrase) {
    const DialogRequirementModel* demand = _pool.GetRequirement(phrase.Uid);
    if (!demand) return;
    for (const std::string& item : demand->Items) {
        if (_backpacks.GetLargeBackpackWithChests().Remove(item)) continue;
        if (const int message = FindInMail(_mail, item); message >= 0)
            _mail.RemoveFromMessage(message, {.Uid = item, .Quantity = 1});
    }
}

}  // namespace npc

SERVICE(npc::DialogValidationService)
