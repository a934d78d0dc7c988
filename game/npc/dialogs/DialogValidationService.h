#pragma once
#include "engine/container/Container.h"

namespace app {
class StatisticsManager;
}
namespace items {
class PlayerBackpacksManager;
}
namespace shop {
class MailManager;
}

namespace npc {

class DialogsPool;
struct DialogPhraseModel;

// What a phrase demands: one of each thing, from the backpack, the chests or the mail, or that a deed is still to do.
class DialogValidationService final : public engine::Implements<> {
public:
    DialogValidationService(DialogsPool& pool, items::PlayerBackpacksManager& backpacks, shop::MailManager& mail,
                            app::StatisticsManager& statistics)
        : _pool(pool), _backpacks(backpacks), _mail(mail), _statistics(statistics) {}
    const DialogPhraseModel& GetValid(const DialogPhraseModel& phrase) const;  // or what stands in for it
    void RemoveItems(const DialogPhraseModel& phrase);

private:
    DialogsPool& _pool;
    items::PlayerBackpacksManager& _backpacks;
    shop::MailManager& _mail;
    app::StatisticsManager& _statistics;
};

}  // namespace npc
