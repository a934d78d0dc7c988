#pragma once
#include "engine/container/Container.h"

namespace items {
class PlayerBackpacksManager;
}
namespace shop {
class MailManager;
}

namespace world {

// The keys that can open a lock for him: those in his bags, and those in his mail.
class HeldKeys final : public engine::Implements<> {
public:
    HeldKeys(items::PlayerBackpacksManager& backpacks, shop::MailManager& mail) : _backpacks(backpacks), _mail(mail) {}
    int Count() const;

private:
    items::PlayerBackpacksManager& _backpacks;
    shop::MailManager& _mail;
};

}  // namespace world
