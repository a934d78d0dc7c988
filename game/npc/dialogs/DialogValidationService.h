#pragma once
#include "engine/container/Container.h"

namespace items {
class PlayerBackpacksManager;
}
namespace shop {
class MailManager;
}

namespace npc {

class DialogsPool;
struct DialogPhraseModel;

// What a phrase demands: one of each thing, from the backpack, the chests or the mail.
class DialogValidationService final : public engine::Implements<> {
public:
    DialogValidationService(DialogsPool& pool, items::PlayerBackpacksManager& backpacks, shop::MailManager& mail)
        : _pool(pool), _backpacks(backpacks), _mail(mail) {}
    const DialogPhraseModel& GetValid(const DialogPhraseModel& phrase) const;  // or what stands in for it
    void RemoveItems(const DialogPhraseModel& phrase);

private:
    DialogsPool& _pool;
    items::PlayerBackpacksManager& _backpacks;
    shop::MailManager& _mail;
};

}  // namespace npc
