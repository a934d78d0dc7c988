#pragma once
#include "engine/container/Requests.h"
#include "game/shop/rubrics/Slot.h"

#include <memory>

namespace ads {
class AnalyticsRaft;
}

namespace shop {

class BankDoor;
class MailManager;
class RubricsState;

struct PurchaseServiceNeeds {
    using FromContainer = void;
    ads::AnalyticsRaft& _analytics;
    RubricsState& _rubricsState;
    BankDoor& _bank;
    MailManager& _mail;
};

// Sells a slot. What is paid for is given, and marked as bought, in the frame in which the payment comes.
class PurchaseService final : public engine::Implements<>, PurchaseServiceNeeds {
public:
    explicit PurchaseService(PurchaseServiceNeeds needs) : PurchaseServiceNeeds(needs) {}
    // `onClosed` is called when the player has read what he got, `onFail` with the number of coins that are missing.
    void Purchase(const std::shared_ptr<Slot>& slot, engine::Callback<> onClosed = {},
                  engine::Callback<int> onFail = {});
    // For a player with too few dublons: sells him the smallest pack that is large enough, and then the slot.
    void Continue(const std::shared_ptr<Slot>& slot, int missing, engine::Callback<> onRefused = {});

private:
    std::shared_ptr<Slot> PackOf(int dublons) const;
};

}  // namespace shop
